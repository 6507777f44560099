import type { AnimationItem } from 'lottie-web';
import { useEffect, useEffectEvent, useImperativeHandle, useRef } from 'react';
import { View } from 'react-native';
import { useReducedMotion } from 'react-native-reanimated';

import { elementOf } from '../viewElement';
import type { LottieAnimationProps } from './types';

export type { LottieAnimationProps, LottieAnimationRef, LottieDocument, LottieSource } from './types';

/** The light player: SVG rendering only, without expressions. */
const loadPlayer = () => import('lottie-web/build/player/lottie_light');

/**
 * Plays a small vector animation. Its document and the player are fetched when it first shows.
 *
 * @example
 * <LottieAnimation source={AppAnimations.loadingAnimation} autoPlay loop style={styles.animation} />
 */
export function LottieAnimation({
  source,
  ref,
  autoPlay = false,
  loop = false,
  speed = 1,
  progress,
  resizeMode = 'contain',
  onAnimationFinish,
  style,
}: LottieAnimationProps) {
  const box = useRef<View>(null);
  const animation = useRef<AnimationItem>(undefined);
  const shouldPlay = useRef(autoPlay);
  const isMotionReduced = useReducedMotion();

  const finish = useEffectEvent(() => onAnimationFinish?.());

  const syncPlayback = () => {
    const item = animation.current;
    if (!item) return;
    if (progress !== undefined) {
      item.goToAndStop(progress * (item.totalFrames - 1), true);
    } else if (!shouldPlay.current) {
      item.pause();
    } else if (isMotionReduced) {
      item.goToAndStop(loop ? item.totalFrames / 2 : item.totalFrames - 1, true);
      if (!loop) onAnimationFinish?.();
    } else {
      const hasEnded = !loop && item.currentFrame >= item.totalFrames - 1;
      if (hasEnded) item.goToAndPlay(0, true);
      else item.play();
    }
  };
  const onLoaded = useEffectEvent((item: AnimationItem) => {
    animation.current = item;
    item.setSpeed(speed);
    item.addEventListener('complete', finish);
    syncPlayback();
  });
  // Finish when the animation fails to load, so that callers do not wait forever.
  const onFailed = useEffectEvent(() => {
    if (shouldPlay.current && !loop) onAnimationFinish?.();
  });

  useEffect(() => {
    let isUnmounted = false;
    Promise.all([source(), loadPlayer()]).then(
      ([{ default: document }, { default: player }]) => {
        if (isUnmounted) return;
        onLoaded(
          player.loadAnimation({
            container: elementOf(box.current!),
            renderer: 'svg',
            loop,
            autoplay: false,
            // The player mutates the document that it is given.
            animationData: structuredClone(document),
            rendererSettings: {
              preserveAspectRatio: resizeMode === 'cover' ? 'xMidYMid slice' : 'xMidYMid meet',
            },
          }),
        );
      },
      () => isUnmounted || onFailed(),
    );
    return () => {
      isUnmounted = true;
      animation.current?.destroy();
      animation.current = undefined;
    };
  }, [source, loop, resizeMode]);

  const followProps = useEffectEvent(() => {
    animation.current?.setSpeed(speed);
    if (progress !== undefined) syncPlayback();
  });
  useEffect(() => followProps(), [speed, progress]);

  useImperativeHandle(ref, () => ({
    play() {
      shouldPlay.current = true;
      syncPlayback();
    },
    pause() {
      shouldPlay.current = false;
      syncPlayback();
    },
    reset() {
      shouldPlay.current = false;
      animation.current?.goToAndStop(0, true);
    },
  }));

  return <View ref={box} aria-hidden style={style} />;
}
