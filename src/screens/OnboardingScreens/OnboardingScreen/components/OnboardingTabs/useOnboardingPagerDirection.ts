import { createContext, useContext } from 'react';

/** The direction of the current or last page change. */
export const PagerDirection = createContext<'forward' | 'backward'>('forward');

export const useOnboardingPagerDirection = () => useContext(PagerDirection);
