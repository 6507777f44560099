import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import type { LumetraMargin } from '../../primitives';
import { Carousel, type CarouselProps } from '../carousel/Carousel';
import { LumetraSwiperPagination } from './LumetraSwiperPagination';

export interface LumetraSwiperProps<Item> extends CarouselProps<Item> {
  /** Hides the dots. */
  disablePagination?: boolean;
  /** Space around the dots. */
  paginationMargin?: LumetraMargin;
}

/**
 * A carousel with pagination dots. The first dot is active at mount, whatever item the carousel starts on.
 *
 * @example
 * <LumetraSwiper data={tips} renderItem={({ item }) => <Tip {...item} />} itemWidth={scaleWidth(280)} />
 */
export function LumetraSwiper<Item>({
  disablePagination = false,
  paginationMargin,
  ...carousel
}: LumetraSwiperProps<Item>) {
  const [activeIndex, setActiveIndex] = useState(0);
  return (
    <View style={styles.column}>
      <Carousel
        {...carousel}
        onSnapToItem={(index) => {
          setActiveIndex(index);
          carousel.onSnapToItem?.(index);
        }}
      />
      {!disablePagination && (
        <LumetraSwiperPagination
          dotsLength={carousel.data.length}
          activeDotIndex={activeIndex}
          margin={paginationMargin}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({ column: { alignItems: 'center' } });
