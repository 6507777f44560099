import { Image } from '@orlenta/platform';
import { useEffect, useEffectEvent, useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { type SharedValue, useAnimatedReaction } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';

import { useTopic } from '../../../bus';
import { SCREEN_HEIGHT, SCREEN_WIDTH } from '../../../scaling';
import { useControlName } from '../../controlName';
import { StorySwipeEndPubSubData, StorySwipeStartPubSubData } from '../messages';
import type { StoryPageData } from '../types';
import { useStoriesStore } from '../useStoriesStore';
import { useStoryKeys } from './useStoryKeys';

const LEFT_SIDE_CLICKABLE_AREA_WIDTH = 0.2 * SCREEN_WIDTH;
const RIGHT_SIDE_CLICKABLE_AREA_WIDTH = 0.8 * SCREEN_WIDTH;

/** The height of a picture that fills the width of the page. */
const PICTURE_HEIGHT = (734 / 375) * SCREEN_WIDTH;
/** What a low page may cut off at the top of a picture. More would move its headline below the player's buttons. */
const MAX_CUT_AT_TOP = (80 / 375) * SCREEN_WIDTH;

export interface StoryItemProps {
  item: Pick<StoryPageData, 'id' | 'imageUrl' | 'text'>;
  /** Rendered invisibly to preload their images. */
  preloadedItems?: StoryItemProps['item'][];
  /** The page belongs to the playing story. */
  isVisible: boolean;
  /** The page's timer, from 0 to 1. */
  progress: SharedValue<number>;
  onNextPress: () => void;
  onPrevPress: () => void;
  /** A long press or a drag began. */
  onPause: () => void;
  onResume: () => void;
  /** The timer ran out while the page was visible. */
  onEnd: () => void;
}

/** A page of a story: its picture under two tap zones. */
export function StoryItem({
  item,
  preloadedItems = [],
  isVisible,
  progress,
  onNextPress,
  onPrevPress,
  onPause,
  onResume,
  onEnd,
}: StoryItemProps) {
  const nameOf = useControlName();
  const [pageHeight, setPageHeight] = useState(SCREEN_HEIGHT);
  const [isPaused, setIsPaused] = useState(false);
  /** The timer reports from another thread, so by then the user may have turned the page. */
  const [ended, setEnded] = useState<{ id: string }>();

  const { id } = item;
  const markEnded = (endedId: string) => setEnded({ id: endedId });
  useAnimatedReaction(
    () => progress.get() >= 1,
    (hasEnded, hadEnded) => {
      if (hasEnded && hadEnded === false) scheduleOnRN(markEnded, id);
    },
  );
  const end = useEffectEvent((endedId: string) => {
    if (isVisible && endedId === id) onEnd();
  });
  useEffect(() => ended && end(ended.id), [ended]);

  const pause = () => {
    setIsPaused(true);
    onPause();
  };
  const resume = () => {
    setIsPaused(false);
    onResume();
  };
  const isSwiping = () => useStoriesStore.getState().isSwiping;
  const release = () => isSwiping() || resume();
  const showPrevious = () => isPaused || isSwiping() || onPrevPress();
  const showNext = () => isPaused || isSwiping() || onNextPress();

  useTopic(StorySwipeStartPubSubData, pause);
  useTopic(StorySwipeEndPubSubData, resume);
  useStoryKeys(isVisible, { showPrevious, showNext, pause, release });

  return (
    <View style={styles.page} onLayout={({ nativeEvent }) => setPageHeight(nativeEvent.layout.height)}>
      {[...preloadedItems, item].map((page) => (
        <View
          key={page.id}
          aria-hidden={page !== item}
          style={[styles.picture, page !== item && styles.hidden]}
        >
          <Image
            source={page.imageUrl || undefined}
            accessibilityLabel={page.text ?? ''}
            accessible={page === item && !!page.text}
            contentFit="cover"
            contentPosition={
              PICTURE_HEIGHT - pageHeight > MAX_CUT_AT_TOP ? { top: -MAX_CUT_AT_TOP } : 'bottom'
            }
            loading="eager"
            style={styles.page}
          />
        </View>
      ))}
      <Pressable
        role="button"
        aria-label={nameOf('previousPage')}
        onPress={showPrevious}
        onLongPress={pause}
        onPressOut={release}
        style={[styles.zone, styles.previous]}
      />
      <Pressable
        role="button"
        aria-label={nameOf('nextPage')}
        onPress={showNext}
        onLongPress={pause}
        onPressOut={release}
        style={[styles.zone, styles.next]}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  picture: StyleSheet.absoluteFill,
  hidden: { opacity: 0 },
  // The focus ring lies inside, because the zones reach to the edges of the screen.
  zone: { position: 'absolute', top: 0, bottom: 0, outlineOffset: -4 },
  previous: { start: 0, width: LEFT_SIDE_CLICKABLE_AREA_WIDTH },
  next: { end: 0, width: RIGHT_SIDE_CLICKABLE_AREA_WIDTH },
});
