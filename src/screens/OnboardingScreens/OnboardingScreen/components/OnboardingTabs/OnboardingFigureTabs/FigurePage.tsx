import { VerticalGradient } from '@orlenta/lumetra';
import type { ReactNode } from 'react';

import type { OnboardingTabProps } from '../OnboardingTabProps';
import { ScrollingPage } from '../shared/ScrollingPage';

interface FigurePageProps extends Pick<OnboardingTabProps, 'isTabVisible' | 'footerHeight'> {
  /** Colour at the bottom of the page. */
  tint: string;
  children: ReactNode;
}

/** Its content exists only while the page is the current one, so every visit plays it from the start. */
export const FigurePage = ({ tint, isTabVisible, footerHeight, children }: FigurePageProps) => (
  <>
    <VerticalGradient
      stops={[
        [0, 'rgba(255,255,255,1)'],
        [1, tint],
      ]}
    />
    <ScrollingPage footerHeight={footerHeight}>{isTabVisible && children}</ScrollingPage>
  </>
);
