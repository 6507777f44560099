import { formatTimeOfDay, useLocalization } from '@orlenta/lumetra';

import { getTimeText } from './timeOfDay';
import type { TimeSelectionData } from './TimeSelectionData';

/** A habit's time as text, in the device's 12- or 24-hour format. */
export function useTimeText(time: TimeSelectionData): string {
  const { localize, languageTag } = useLocalization();
  const text = getTimeText(time, (seconds) => formatTimeOfDay(seconds, languageTag));
  return text ?? localize('habitScreen_banner_time_choice_anytime_text');
}
