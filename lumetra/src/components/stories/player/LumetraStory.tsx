import { onAppStateChange } from '@orlenta/platform';
import { type Ref, useEffect, useEffectEvent, useImperativeHandle, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { cancelAnimation, Easing, ReduceMotion, useSharedValue, withTiming } from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { LumetraPubSub } from '../../../bus';
import { useInsetCorners } from '../../../hooks';
import { scaleWidth } from '../../../scaling';
import {
  StoryClosedPubSubData,
  StoryItemNextActionPubSubData,
  StoryItemPrevActionPubSubData,
} from '../messages';
import type { StoryPageData } from '../types';
import { useStoriesStore } from '../useStoriesStore';
import { StoryHeader } from './StoryHeader';
import { StoryItem } from './StoryItem';

export interface LumetraStoryRef {
  /** Starts the current page from its beginning. */
  focus(): void;
  /** Stops and rewinds the timer; the current page is kept. */
  blur(): void;
}

export interface LumetraStoryProps {
  ref?: Ref<LumetraStoryRef>;
  /** At least one page. */
  data: StoryPageData[];
  initialStoryItemIndex?: number;
  /** The story plays while this is the active index of the player. */
  storyIndex: number;
  isCloseButtonVisible?: boolean;
  /** The playing story is held, dragged or sent to the background. */
  onPause?: () => void;
  onResume?: () => void;
}

/** One story in the player: its current page, the page's timer and the header. */
export function LumetraStory({
  ref,
  data,
  initialStoryItemIndex = 0,
  storyIndex,
  isCloseButtonVisible = false,
  onPause,
  onResume,
}: LumetraStoryProps) {
  const insets = useSafeAreaInsets();
  const corners = useInsetCorners(scaleWidth(12));
  const isActive = useStoriesStore(({ activeStoryIndex }) => activeStoryIndex === storyIndex);
  const [index, setIndex] = useState(initialStoryItemIndex);
  /** Counts the calls of `focus`, so that each restarts the timer; 0 after `blur`. */
  const [run, setRun] = useState(1);
  const [isHeld, setIsHeld] = useState(false);
  const [isStopped, setIsStopped] = useState(false);
  const [isInBackground, setIsInBackground] = useState(false);
  const progress = useSharedValue(0);
  const page = data[index]!;
  const isPlaying = isActive && run > 0;
  const isPaused = isHeld || isStopped || isInBackground;

  useEffect(() => onAppStateChange((state) => setIsInBackground(state !== 'active')), []);

  useEffect(() => {
    if (!isPlaying || isPaused) return;
    const timing = {
      duration: page.duration * 1000,
      easing: Easing.linear,
      reduceMotion: ReduceMotion.Never,
    };
    progress.set(withTiming(1, timing));
    return () => cancelAnimation(progress);
  }, [isPlaying, isPaused, page, run, progress]);

  const reportPause = useEffectEvent(() => (isPaused ? onPause?.() : onResume?.()));
  useEffect(() => {
    if (isPlaying) reportPause();
  }, [isPlaying, isPaused]);

  useImperativeHandle(ref, () => ({
    focus() {
      progress.set(0);
      setIsStopped(false);
      setRun(run + 1);
    },
    blur() {
      progress.set(0);
      setRun(0);
    },
  }));

  const position = { storyIndex, storyItemIndex: index };
  const turnTo = (nextIndex: number) => {
    if (!data[nextIndex]) return;
    progress.set(0);
    setIndex(nextIndex);
  };
  const showNext = () => {
    LumetraPubSub.publish(new StoryItemNextActionPubSubData(position));
    turnTo(index + 1);
  };
  const showPrevious = () => {
    LumetraPubSub.publish(new StoryItemPrevActionPubSubData(position));
    turnTo(index - 1);
  };
  const close = () => LumetraPubSub.publish(new StoryClosedPubSubData(position));

  return (
    <View style={[styles.story, corners, { marginTop: insets.top, marginBottom: insets.bottom }]}>
      <StoryItem
        item={page}
        preloadedItems={isActive ? data.filter((_page, other) => Math.abs(other - index) === 1) : undefined}
        isVisible={isActive}
        progress={progress}
        onNextPress={showNext}
        onPrevPress={showPrevious}
        onEnd={showNext}
        onPause={() => setIsHeld(true)}
        onResume={() => setIsHeld(false)}
      />
      <StoryHeader
        itemCount={data.length}
        currentItem={{ index, progress }}
        isPaused={isStopped}
        onPausePress={() => setIsStopped(!isStopped)}
        onClosePress={isCloseButtonVisible ? close : undefined}
      />
    </View>
  );
}

const styles = StyleSheet.create({ story: { flex: 1, overflow: 'hidden' } });
