import { useEffect, useEffectEvent, useImperativeHandle, useState, type ReactNode, type Ref } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { scheduleOnRN } from 'react-native-worklets';

import { SCREEN_WIDTH } from '../../scaling';
import { CLIPPED } from '../pageStrip/clipped';
import { PageStrip } from '../pageStrip/PageStrip';
import { usePageMotion } from '../pageStrip/usePageMotion';

export interface PagerRef {
  /** Moves to the page, then calls `onPagerAnimationFinished`. */
  setPage: (index: number) => void;
}

export interface PagerProps<Item> {
  ref?: Ref<PagerRef>;
  /** The pages in their order. */
  data: readonly Item[];
  /** Draws a page. */
  renderItem: (info: { item: Item; index: number }) => ReactNode;
  /** The React key of a page. */
  keyExtractor: (item: Item, index: number) => string;
  /** Page in view at the start; the first by default. */
  initialPageIndex?: number;
  /** Renders a page on its first visit instead of all pages at mount. */
  lazyRenderEnabled?: boolean;
  /** The pager has arrived at the page of the last `setPage`. */
  onPagerAnimationFinished?: () => void;
  /** By default the pager fills its parent. */
  style?: StyleProp<ViewStyle>;
}

const PAGE_TRANSITION_MS = 300;

/**
 * Pages that fill the view and change only by `setPage`: no swipe moves them.
 *
 * @example
 * const pager = useRef<PagerRef>(null);
 * <Pager ref={pager} data={steps} keyExtractor={({ id }) => id} renderItem={({ item }) => <Step {...item} />} />
 * pager.current?.setPage(1);
 */
export function Pager<Item>({
  ref,
  data,
  renderItem,
  keyExtractor,
  initialPageIndex = 0,
  lazyRenderEnabled = false,
  onPagerAnimationFinished,
  style,
}: PagerProps<Item>) {
  const [width, setWidth] = useState(SCREEN_WIDTH);
  const [page, setPage] = useState(initialPageIndex);
  const [visited, setVisited] = useState<readonly number[]>([initialPageIndex]);
  /** First and last of the pages that a move passes. */
  const [passed, setPassed] = useState({ first: page, last: page });
  const { animateTo, ...motion } = usePageMotion(initialPageIndex);

  useImperativeHandle(ref, () => ({
    setPage(next) {
      if (!(next in data)) return;
      setPage(next);
      setVisited((earlier) => [...earlier.filter((index) => index !== next), next]);
      setPassed(({ first, last }) => ({ first: Math.min(first, next), last: Math.max(last, next) }));
    },
  }));

  const arrive = useEffectEvent(() => {
    setPassed({ first: page, last: page });
    onPagerAnimationFinished?.();
  });

  const move = useEffectEvent(() => {
    if (motion.position.get() === page) return;
    const onArrival = () => arrive();
    animateTo(page, PAGE_TRANSITION_MS, (isFinished) => {
      'worklet';
      if (isFinished) scheduleOnRN(onArrival);
    });
  });
  useEffect(() => move(), [page]);

  const isDrawn = (index: number) =>
    !lazyRenderEnabled ||
    (index >= passed.first && index <= passed.last) ||
    // A visited neighbour stays rendered, so that moving back does not mount it again.
    (Math.abs(index - page) === 1 && visited.includes(index));

  return (
    <View
      style={[styles.pager, CLIPPED, style]}
      onLayout={({ nativeEvent: { layout } }) => {
        // A screen that is covered by another one can report a size of zero.
        if (layout.width > 0) setWidth(layout.width);
      }}
    >
      <PageStrip
        pageKeys={data.map(keyExtractor)}
        pageWidth={width}
        motion={motion}
        isReachable={(index) => index === page}
        renderPage={(index) => isDrawn(index) && renderItem({ item: data[index] as Item, index })}
        style={styles.strip}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  pager: { flex: 1 },
  strip: { flex: 1 },
});
