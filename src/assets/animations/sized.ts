import type { LottieSource } from '@orlenta/platform';

export interface SizedAnimation {
  width: number;
  height: number;
  aspectRatio: number;
  asset: LottieSource;
}

export const sized = (width: number, height: number, asset: LottieSource): SizedAnimation => ({
  width,
  height,
  aspectRatio: width / height,
  asset,
});
