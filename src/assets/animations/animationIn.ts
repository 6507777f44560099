import type { LottieSource } from '@orlenta/platform';

import { AppAnimations } from './AppAnimations';

type FamilyOf<Key> = Key extends `${infer Stem}En` ? Stem : never;

/** Animations that contain words, and so exist once for each language. */
export type AnimationFamily = FamilyOf<keyof typeof AppAnimations>;

/** The family's animation in that language, or in English for a language that has none. */
export function animationIn(family: AnimationFamily, languageTag: string): LottieSource {
  const key = family + languageTag.charAt(0).toUpperCase() + languageTag.slice(1);
  return (AppAnimations as Record<string, LottieSource>)[key] ?? AppAnimations[`${family}En`];
}
