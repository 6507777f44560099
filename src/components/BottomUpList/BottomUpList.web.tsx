import {
  type CSSProperties,
  startTransition,
  useEffect,
  useEffectEvent,
  useImperativeHandle,
  useLayoutEffect,
  useRef,
  useState,
} from 'react';
import { StyleSheet, View } from 'react-native';

import { type BottomUpListProps, TOP_THRESHOLD } from './BottomUpListProps';
import { LoadingMore } from './LoadingMore';
import { rowAt, rowOffsets } from './rowOffsets';

/** How many visible heights are drawn ahead, above and below. */
const OVERSCAN_SCREENS = 1.5;

/**
 * An inverted `FlatList` is mirrored, which in a browser reverses the arrow keys and the reading order and blocks
 * sideways wheeling. A reversed column is anchored at its lower end by the browser itself; its `scrollTop` runs from 0
 * into the negative.
 */
export function BottomUpList<Item>({
  ref,
  data,
  keyExtractor,
  getHeight,
  renderItem,
  initialOffset = 0,
  bottomSpace = 0,
  isLoadingMore = false,
  onReachedTop,
  onTopRowChange,
  style,
}: BottomUpListProps<Item>) {
  const scroller = useRef<HTMLDivElement>(null);
  // An element on a hidden tab can't be scrolled, so its position is kept here and applied when it shows.
  const position = useRef(initialOffset);
  const reachedHeight = useRef<number>(undefined);
  const [drawn, setDrawn] = useState({ first: 0, end: 0 });
  const offsets = rowOffsets(data, getHeight, bottomSpace);
  const contentHeight = offsets.at(-1)!;

  useImperativeHandle(ref, () => ({
    scrollToOffset(offset, animated) {
      position.current = offset;
      scroller.current?.scrollTo({ top: -offset, behavior: animated ? 'smooth' : 'instant' });
    },
  }));

  const draw = (from: number, to: number) => {
    const [first, end] = [rowAt(offsets, from), rowAt(offsets, to) + 1];
    setDrawn((known) => (known.first === first && known.end === end ? known : { first, end }));
  };

  const follow = () => {
    const { scrollTop = 0, clientHeight = 0 } = scroller.current ?? {};
    if (clientHeight === 0) return;
    const [bottom, top] = [-scrollTop, clientHeight - scrollTop];
    position.current = bottom;

    const [from, to] = [bottom - OVERSCAN_SCREENS * clientHeight, top + OVERSCAN_SCREENS * clientHeight];
    const isBlank = rowAt(offsets, bottom) < drawn.first || rowAt(offsets, top) >= drawn.end;
    if (isBlank) draw(bottom, top);
    // A transition is rendered in slices between frames.
    else if (rowAt(offsets, from) !== drawn.first || rowAt(offsets, to) + 1 !== drawn.end) {
      startTransition(() => draw(from, to));
    }

    const topRow = data[rowAt(offsets, top)];
    if (topRow) onTopRowChange?.(topRow);
    const isAtTop = contentHeight - top <= TOP_THRESHOLD * clientHeight;
    if (isAtTop && reachedHeight.current !== contentHeight) onReachedTop?.();
    reachedHeight.current = isAtTop ? contentHeight : undefined;
  };

  const onResize = useEffectEvent(() => {
    scroller.current?.scrollTo({ top: -position.current });
    follow();
  });
  useLayoutEffect(() => {
    onResize();
    const observer = new ResizeObserver(() => onResize());
    observer.observe(scroller.current!);
    return () => observer.disconnect();
  }, []);

  const onRowsChange = useEffectEvent(follow);
  useEffect(() => onRowsChange(), [data, drawn]);

  const rows = data.slice(drawn.first, drawn.end).map((item, index) => (
    <div
      key={keyExtractor(item)}
      style={{ ...ROW, bottom: offsets[drawn.first + index], height: getHeight(item) }}
    >
      <Row item={item} renderItem={renderItem} />
    </div>
  ));
  return (
    <View style={[styles.list, style]}>
      <div ref={scroller} onScroll={follow} style={SCROLLER}>
        <div style={{ position: 'relative', flex: 'none', height: contentHeight }}>{rows.toReversed()}</div>
        {isLoadingMore && <LoadingMore />}
      </div>
    </View>
  );
}

/** A component of its own, so that the compiler keeps its content while the drawn range moves. */
function Row<Item>({ item, renderItem }: { item: Item } & Pick<BottomUpListProps<Item>, 'renderItem'>) {
  return <>{renderItem(item)}</>;
}

const SCROLLER: CSSProperties = {
  position: 'absolute',
  inset: 0,
  display: 'flex',
  flexDirection: 'column-reverse',
  overflow: 'hidden auto',
  overflowAnchor: 'none',
  overscrollBehaviorY: 'contain',
  scrollbarWidth: 'none',
  willChange: 'scroll-position',
};

const ROW: CSSProperties = {
  position: 'absolute',
  width: '100%',
  display: 'flex',
  flexDirection: 'column',
  contain: 'strict',
};

const styles = StyleSheet.create({ list: { flex: 1 } });
