import { isRightToLeft } from '@orlenta/platform';
import type { ReactNode } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import Animated, { useAnimatedStyle } from 'react-native-reanimated';

import { hiddenOnPhones } from '../../primitives/hiddenOnPhones';
import type { PageMotion } from './usePageMotion';

/** In which direction the next page lies: 1 to the right, -1 to the left. */
export const sideOfNextPage = (isLeftToRight: boolean): 1 | -1 => (isRightToLeft && !isLeftToRight ? -1 : 1);

interface PageStripProps {
  /** One key for each page. */
  pageKeys: readonly string[];
  /** Index of the page that belongs to the first key; 0 by default. */
  firstPage?: number;
  pageWidth: number;
  motion: PageMotion;
  /** Keeps the pages from left to right in a right-to-left layout too. */
  isLeftToRight?: boolean;
  /** Renders a page, or nothing while it is far off screen. */
  renderPage: (index: number) => ReactNode;
  /** The element id of a page, for accessibility references. */
  pageId?: (index: number) => string;
  /** Whether the keyboard focus and screen readers can enter the page. */
  isReachable: (index: number) => boolean;
  style?: StyleProp<ViewStyle>;
}

/** Pages side by side that move as one. */
export function PageStrip(props: PageStripProps) {
  const { pageKeys, firstPage = 0, pageWidth, isLeftToRight = false } = props;
  const { position, opacity } = props.motion;
  const shift = -sideOfNextPage(isLeftToRight) * pageWidth;
  const pages = pageKeys.map((key, place) => ({ key, index: firstPage + place }));
  const stripStyle = useAnimatedStyle(() => ({
    opacity: opacity.get(),
    transform: [{ translateX: position.get() * shift }],
  }));
  return (
    <Animated.View
      style={[isLeftToRight && isRightToLeft ? styles.reversedRow : styles.row, props.style, stripStyle]}
    >
      {pages.map(({ key, index }) => (
        <View
          key={key}
          id={props.pageId?.(index)}
          {...{ inert: !props.isReachable(index) }}
          {...hiddenOnPhones(!props.isReachable(index))}
          style={[
            styles.page,
            { width: pageWidth },
            firstPage !== 0 && { transform: [{ translateX: -firstPage * shift }] },
          ]}
        >
          {props.renderPage(index)}
        </View>
      ))}
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row' },
  reversedRow: { flexDirection: 'row-reverse' },
  page: { flexShrink: 0 },
});
