import { type Ref, useEffect, useImperativeHandle, useRef, useState } from 'react';
import { Platform, View } from 'react-native';

interface Props {
  ref?: Ref<unknown>;
  source: { ip: number; op: number; fr: number };
  loop?: boolean;
  speed?: number;
  onAnimationFinish?: (isCancelled: boolean) => void;
}

/** Plays for as long as the document says. A new view is attached to the window one frame after it mounts. */
export default function LottieView({ ref, source, loop, speed = 1, onAnimationFinish }: Props) {
  const [isPlaying, setIsPlaying] = useState(false);
  const [mountedAt] = useState(Date.now);
  const finish = useRef(onAnimationFinish);
  finish.current = onAnimationFinish;

  useImperativeHandle(ref, () => ({
    play: () => setIsPlaying(true),
    resume() {
      if (Platform.OS === 'ios' || Date.now() - mountedAt > 16) setIsPlaying(true);
    },
    pause: () => setIsPlaying(false),
    reset: () => setIsPlaying(false),
  }));

  const durationMs = ((source.op - source.ip) / source.fr / Math.abs(speed)) * 1000;
  useEffect(() => {
    if (!isPlaying || loop) return;
    const timer = setTimeout(() => {
      setIsPlaying(false);
      finish.current?.(false);
    }, durationMs);
    return () => clearTimeout(timer);
  }, [isPlaying, loop, durationMs]);

  return <View />;
}
