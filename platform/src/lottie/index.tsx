import LottieView from 'lottie-react-native';
import { useEffect, useEffectEvent, useImperativeHandle, useRef, useState } from 'react';
import { Platform, View } from 'react-native';
import { useReducedMotion } from 'react-native-reanimated';

import type { LottieAnimationProps, LottieDocument } from './types';

export type { LottieAnimationProps, LottieAnimationRef, LottieDocument, LottieSource } from './types';

/**
 * Plays a small vector animation.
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
  const view = useRef<LottieView>(null);
  const [document, setDocument] = useState<LottieDocument>();
  const [shouldPlay, setIsWanted] = useState(autoPlay);
  const isMotionReduced = useReducedMotion();

  const onFailed = useEffectEvent(() => {
    if (shouldPlay && !loop) onAnimationFinish?.();
  });
  useEffect(() => {
    let isUnmounted = false;
    source().then(
      (module) => isUnmounted || setDocument(module.default),
      () => isUnmounted || onFailed(),
    );
    return () => {
      isUnmounted = true;
    };
  }, [source]);

  const isStill = isMotionReduced && shouldPlay;
  const finishAtOnce = useEffectEvent(() => {
    if (!loop) onAnimationFinish?.();
  });
  const isLoaded = document !== undefined;
  useEffect(() => {
    if (!isLoaded) return;
    if (isStill) finishAtOnce();
    // Android drops `resume` while the view is not attached. Its `play` waits for that, and also resumes.
    else if (shouldPlay) view.current?.[Platform.OS === 'android' ? 'play' : 'resume']();
  }, [isLoaded, isStill, shouldPlay]);

  useImperativeHandle(ref, () => ({
    play() {
      setIsWanted(true);
      if (shouldPlay && !isMotionReduced) view.current?.play();
    },
    pause() {
      setIsWanted(false);
      view.current?.pause();
    },
    reset() {
      setIsWanted(false);
      view.current?.reset();
    },
  }));

  if (!document) return <View style={style} />;
  return (
    <LottieView
      ref={view}
      source={{ assets: [], ...document }}
      loop={loop}
      speed={speed}
      progress={progress ?? (isStill ? (loop ? 0.5 : 1) : undefined)}
      resizeMode={resizeMode}
      onAnimationFinish={(isCancelled) => {
        if (!isCancelled) onAnimationFinish?.();
      }}
      style={style}
    />
  );
}
