import { createContext, useContext } from 'react';

/** Where the pager goes, or last went. */
export const PagerDirection = createContext<'forward' | 'backward'>('forward');

export const useOnboardingPagerDirection = () => useContext(PagerDirection);
