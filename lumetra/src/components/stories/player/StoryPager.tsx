import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Easing, useSharedValue, withDelay, withTiming } from 'react-native-reanimated';

import { LumetraPubSub, useTopic } from '../../../bus';
import { resolveService } from '../../../container/LumetraDependencyContainer';
import { useHardwareBackButton } from '../../../hooks';
import { useLumetraTheme } from '../../../provider';
import { SCREEN_HEIGHT, scaleHeight } from '../../../scaling';
import { LogStoryAnalyticsCommand } from '../../../services/contentApi';
import { useToastsBelowHeader } from '../../../toaster/toastPlace';
import { LumetraModalService } from '../../modal/LumetraModalService';
import { useModalInput } from '../../modal/useModalInput';
import { LumetraStatusBar } from '../../statusBar';
import { CubeNavigationHorizontal, type CubeRef, offsetOf } from '../cube/CubeNavigationHorizontal';
import {
  StoriesFinishedPubSubData,
  StoryClosedPubSubData,
  StoryItemNextActionPubSubData,
  StoryItemPrevActionPubSubData,
  StorySwipedDownPubSubData,
  StorySwipeEndPubSubData,
  StorySwipeStartPubSubData,
} from '../messages';
import { StoryClosedActions, type StoryViewData } from '../types';
import { initialStoriesState, useStoriesStore } from '../useStoriesStore';
import { LumetraStory, type LumetraStoryRef } from './LumetraStory';
import { StoryWatch } from './StoryWatch';

const OPEN_DELAY_MS = 150;
/** With the gap above it. The buttons lie below it. */
const PROGRESS_BAR_HEIGHT = scaleHeight(16);
const SLIDE = { duration: 300, easing: Easing.in(Easing.ease) };

export interface StoryPagerProps {
  /** From left to right, so reversed in right-to-left layouts. Every story has at least one page. */
  data: StoryViewData[];
  initialStory: { index: number; storyItemIndex: number };
  isCloseButtonVisible?: boolean;
  /** Called once, when the player has slid out, with the topic that closed it. */
  onStoryPagerFinishedOrClosed: (topic: string) => void;
}

/** The full-screen story player. It reports every story that the user leaves, once. */
export function StoryPager({
  data,
  initialStory,
  isCloseButtonVisible,
  onStoryPagerFinishedOrClosed,
}: StoryPagerProps) {
  const { themeValueProvider } = useLumetraTheme();
  const x = useSharedValue(offsetOf(initialStory.index));
  const y = useSharedValue(SCREEN_HEIGHT);
  const frame = useRef<View>(null);
  const cube = useRef<CubeRef>(null);
  const stories = useRef<(LumetraStoryRef | null)[]>([]);
  /** Undefined once the player closes; whatever arrives after that is dropped. */
  const watch = useRef<StoryWatch>(undefined);
  const [closedBy, setClosedBy] = useState<string>();

  const play = (position: number, firstPage?: number) => {
    stories.current.forEach((story) => story?.blur());
    watch.current = new StoryWatch(data[position]!, position, firstPage);
    useStoriesStore.setState({ activeStoryIndex: position });
    stories.current[position]?.focus();
  };

  const report = (left: StoryWatch, action: StoryClosedActions) => {
    const { event, model } = left.report(action, initialStory.index);
    resolveService('IStoryClosedEventProcessor').process(event);
    void resolveService('ICommandBus').sendAsync(new LogStoryAnalyticsCommand(model));
  };

  const close = (topic: string, action: StoryClosedActions) => {
    const left = watch.current;
    if (!left) return;
    watch.current = undefined;
    report(left, action);
    useStoriesStore.setState(initialStoriesState);
    x.set(withTiming(offsetOf(left.position), SLIDE));
    y.set(withTiming(SCREEN_HEIGHT, SLIDE));
    setClosedBy(topic);
  };
  const closeByUser = () => close(StoryClosedPubSubData.token, StoryClosedActions.closed);

  const finish = useEffectEvent(onStoryPagerFinishedOrClosed);
  useEffect(() => {
    if (closedBy === undefined) return;
    const timer = setTimeout(() => finish(closedBy), SLIDE.duration);
    return () => clearTimeout(timer);
  }, [closedBy]);
  useEffect(() => () => useStoriesStore.setState(initialStoriesState), []);

  const turnPage = (storyIndex: number, step: 1 | -1, count: (current: StoryWatch) => void) => {
    const current = watch.current;
    if (current?.position !== storyIndex) return;
    count(current);
    if (current.isOver)
      cube.current?.scrollTo(storyIndex + (resolveService('II18NService').isRTL ? -step : step));
  };
  useTopic(StoryItemNextActionPubSubData, ({ storyIndex, storyItemIndex }) =>
    turnPage(storyIndex, 1, (current) => current.moveOnFrom(storyItemIndex)),
  );
  useTopic(StoryItemPrevActionPubSubData, ({ storyIndex, storyItemIndex }) =>
    turnPage(storyIndex, -1, (current) => current.moveBackFrom(storyItemIndex)),
  );
  useTopic(StoriesFinishedPubSubData, () =>
    close(StoriesFinishedPubSubData.token, StoryClosedActions.storyOver),
  );
  useTopic(StorySwipedDownPubSubData, () =>
    close(StorySwipedDownPubSubData.token, StoryClosedActions.swipeDown),
  );
  useTopic(StoryClosedPubSubData, closeByUser);
  const hide = useEffectEvent(closeByUser);
  // A link closes the player, and a badge waits for its end: their screens would open beneath it.
  useEffect(() => {
    const id = LumetraModalService.attachModal({ current: { hide: () => hide(), isOpen: true } });
    return () => LumetraModalService.detachModal(id);
  }, []);
  useModalInput(frame, closedBy === undefined, closeByUser);
  useToastsBelowHeader('screen', PROGRESS_BAR_HEIGHT);
  useHardwareBackButton(() => {
    closeByUser();
    return true;
  });

  return (
    <View
      ref={frame}
      role="dialog"
      aria-modal
      aria-label={data[initialStory.index]?.title}
      tabIndex={-1}
      style={styles.player}
    >
      <LumetraStatusBar barStyle="light-content" />
      <CubeNavigationHorizontal
        ref={cube}
        animatedValue={{ x, y }}
        initialPage={initialStory.index}
        overlayBackgroundColor={themeValueProvider.getColor('storyBackgroudColor')}
        isDisabled={closedBy !== undefined}
        onFocus={(page) => {
          play(page, initialStory.storyItemIndex);
          y.set(withDelay(OPEN_DELAY_MS, withTiming(0, SLIDE)));
        }}
        onSwipeStart={(storyIndex) => {
          useStoriesStore.setState({ isSwiping: true });
          LumetraPubSub.publishSync(new StorySwipeStartPubSubData({ storyIndex }));
        }}
        onSwipeEnd={(storyIndex) => {
          useStoriesStore.setState({ isSwiping: false });
          LumetraPubSub.publishSync(new StorySwipeEndPubSubData({ storyIndex }));
        }}
        onAfterSwipe={(page) => {
          const left = watch.current;
          if (!left || left.position === page) return;
          report(left, left.isOver ? StoryClosedActions.storyOver : StoryClosedActions.skip);
          play(page);
        }}
      >
        {data.map((story, index) => (
          <LumetraStory
            key={story.id}
            ref={(handle) => void (stories.current[index] = handle)}
            storyIndex={index}
            data={story.stories}
            initialStoryItemIndex={index === initialStory.index ? initialStory.storyItemIndex : 0}
            isCloseButtonVisible={isCloseButtonVisible}
            onPause={() => watch.current?.pause()}
            onResume={() => watch.current?.resume()}
          />
        ))}
      </CubeNavigationHorizontal>
    </View>
  );
}

const styles = StyleSheet.create({ player: { ...StyleSheet.absoluteFill, outlineWidth: 0 } });
