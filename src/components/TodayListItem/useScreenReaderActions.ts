import { type LocalizationKey, useLocalization } from '@orlenta/lumetra';
import type { AccessibilityProps } from 'react-native';

export type ScreenReaderActions = Pick<AccessibilityProps, 'accessibilityActions' | 'onAccessibilityAction'>;

/** Offers what a swipe uncovers in the screen reader's actions menu. Takes the handlers by their label. */
export function useScreenReaderActions(
  handlers: Partial<Record<LocalizationKey, (() => void) | undefined>>,
): ScreenReaderActions {
  const { localize } = useLocalization();
  const names = (Object.keys(handlers) as LocalizationKey[]).filter((name) => handlers[name]);
  return {
    accessibilityActions: names.map((name) => ({ name, label: localize(name) })),
    onAccessibilityAction: ({ nativeEvent }) => handlers[nativeEvent.actionName as LocalizationKey]?.(),
  };
}
