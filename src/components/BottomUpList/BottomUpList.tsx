import { useImperativeHandle, useRef, useState } from 'react';
import { FlatList, View } from 'react-native';

import { type BottomUpListProps, TOP_THRESHOLD } from './BottomUpListProps';
import { LoadingMore } from './LoadingMore';
import { rowAt, rowOffsets } from './rowOffsets';

/** A virtualised list that is anchored at its lower end and grows upwards. */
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
  const list = useRef<FlatList<Item>>(null);
  const viewport = useRef({ offset: initialOffset, height: 0 });
  const offsets = rowOffsets(data, getHeight, bottomSpace);
  const [start] = useState({
    index: rowAt(offsets, initialOffset),
    contentOffset: { x: 0, y: initialOffset },
  });

  useImperativeHandle(ref, () => ({
    scrollToOffset: (offset, animated) => list.current?.scrollToOffset({ offset, animated }),
  }));

  const onViewportChange = (change: { offset: number } | { height: number }) => {
    const { offset, height } = Object.assign(viewport.current, change);
    const topRow = data[rowAt(offsets, offset + height)];
    if (topRow) onTopRowChange?.(topRow);
  };

  return (
    <FlatList
      ref={list}
      inverted
      data={data}
      keyExtractor={keyExtractor}
      renderItem={({ item }) => <View style={{ height: getHeight(item) }}>{renderItem(item)}</View>}
      getItemLayout={(_, index) => ({
        index,
        offset: offsets[index]!,
        length: offsets[index + 1]! - offsets[index]!,
      })}
      // With a content offset, the index only tells which rows to draw first.
      initialScrollIndex={start.index}
      contentOffset={start.contentOffset}
      initialNumToRender={5}
      maxToRenderPerBatch={3}
      windowSize={3}
      showsVerticalScrollIndicator={false}
      ListHeaderComponent={<View style={{ height: bottomSpace }} />}
      ListFooterComponent={isLoadingMore ? <LoadingMore /> : null}
      onEndReached={onReachedTop}
      onEndReachedThreshold={TOP_THRESHOLD}
      scrollEventThrottle={16}
      onScroll={({ nativeEvent }) => onViewportChange({ offset: nativeEvent.contentOffset.y })}
      onLayout={({ nativeEvent }) => onViewportChange({ height: nativeEvent.layout.height })}
      style={style}
    />
  );
}
