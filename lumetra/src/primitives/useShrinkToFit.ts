import type { RefObject } from 'react';
import type { Text, TextProps } from 'react-native';

/** No-op on phones, which support `adjustsFontSizeToFit` natively. */
export function useShrinkToFit(_text: RefObject<Text | null>, _settings: TextProps): void {}
