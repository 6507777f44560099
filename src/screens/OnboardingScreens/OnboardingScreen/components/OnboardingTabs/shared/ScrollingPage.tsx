import { scaleHeight } from '@orlenta/lumetra';
import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';

import { OnboardingScrollView } from '../../../../components/OnboardingScrollView';

interface ScrollingPageProps {
  footerHeight: number;
  backgroundColor?: string;
  /** Free space between the content and the footer. */
  bottomSpace?: number;
  children: ReactNode;
}

/** Fills the page, and scrolls when long texts or a small screen make the content taller. */
export const ScrollingPage = ({
  footerHeight,
  backgroundColor,
  bottomSpace = scaleHeight(24),
  children,
}: ScrollingPageProps) => (
  <OnboardingScrollView
    // The page holds no control, so it takes the focus itself to be scrolled by keyboard.
    tabIndex={0}
    style={{ backgroundColor }}
    contentContainerStyle={[styles.content, { paddingBottom: footerHeight + bottomSpace }]}
  >
    {children}
  </OnboardingScrollView>
);

const styles = StyleSheet.create({ content: { flexGrow: 1 } });
