import type { Ref } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';

/** An animation document. */
export interface LottieDocument {
  v: string;
  fr: number;
  ip: number;
  op: number;
  w: number;
  h: number;
  layers: unknown[];
  assets?: unknown[];
}

/** Loads a document when its animation is first shown. */
export type LottieSource = () => Promise<{ default: LottieDocument }>;

export interface LottieAnimationRef {
  /** Resumes playback, or restarts it when it has ended. */
  play(): void;
  pause(): void;
  /** Stops at the first frame. */
  reset(): void;
}

export interface LottieAnimationProps {
  source: LottieSource;
  ref?: Ref<LottieAnimationRef>;
  /** Starts playing as soon as it has loaded. */
  autoPlay?: boolean;
  loop?: boolean;
  /** 1 is the normal speed, 2 twice as fast, -1 backwards. */
  speed?: number;
  /** Shows the frame at this progress, from 0 to 1, instead of playing. */
  progress?: number;
  /** "contain" shows all of it, "cover" fills the box and crops. */
  resizeMode?: 'contain' | 'cover';
  /** The animation has ended; never called for a loop. Called immediately with reduced motion. */
  onAnimationFinish?: () => void;
  style?: StyleProp<ViewStyle>;
}
