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

/** Fetches a document when its animation first shows. */
export type LottieSource = () => Promise<{ default: LottieDocument }>;

export interface LottieAnimationRef {
  /** Goes on from where it stands; from the start when it has ended. */
  play(): void;
  pause(): void;
  /** Back to the first frame, standing still. */
  reset(): void;
}

export interface LottieAnimationProps {
  source: LottieSource;
  ref?: Ref<LottieAnimationRef>;
  /** Starts by itself as soon as it is loaded. */
  autoPlay?: boolean;
  loop?: boolean;
  /** 1 is as drawn, 2 twice as fast, -1 backwards. */
  speed?: number;
  /** Shows one moment of the animation, from 0 to 1, instead of playing it. */
  progress?: number;
  /** "contain" shows all of it, "cover" fills the box and crops. */
  resizeMode?: 'contain' | 'cover';
  /** The animation reached its end; never called for a loop. Called at once when the device asks for less motion. */
  onAnimationFinish?: () => void;
  style?: StyleProp<ViewStyle>;
}
