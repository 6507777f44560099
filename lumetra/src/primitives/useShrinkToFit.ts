import type { RefObject } from 'react';
import type { Text, TextProps } from 'react-native';

/** The text controls of a phone see to `adjustsFontSizeToFit` themselves. */
export function useShrinkToFit(_text: RefObject<Text | null>, _settings: TextProps): void {}
