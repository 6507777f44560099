import type { LocalizationKeyWithoutPrefix } from '../../localization';
import { useLocalization } from '../../provider';

export type ControlName = LocalizationKeyWithoutPrefix<'control_'>;

/** The screen-reader name of a control that shows no text, in the current language. */
export function useControlName(): (control: ControlName) => string {
  const { localize } = useLocalization();
  return (control) => localize(`control_${control}`);
}
