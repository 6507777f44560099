import { formatTimeOfDay, useLocalization } from '@orlenta/lumetra';

import { getTimeText } from './timeOfDay';
import type { TimeSelectionData } from './TimeSelectionData';

/** When a habit is done, as the device's clock writes it. */
export function useTimeText(time: TimeSelectionData): string {
  const { localize, languageTag } = useLocalization();
  const text = getTimeText(time, (seconds) => formatTimeOfDay(seconds, languageTag));
  return text ?? localize('habitScreen_banner_time_choice_anytime_text');
}
