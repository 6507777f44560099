import { uses24HourClock } from '@orlenta/platform';

import { dateIn } from '../localization/DateLibrarySetup';
import { LumetraNumberEditor } from './LumetraNumberEditor';

/**
 * Formats seconds after midnight in the device's clock format: "08:30" or "08:30 AM". Daylight saving time does not
 * affect it.
 */
export function formatTimeOfDay(seconds: number, languageTag: string): string {
  const time = dateIn(languageTag, new Date(2000, 0, 1, 0, 0, seconds));
  return LumetraNumberEditor.convertToLocalizedNumber(
    time.format(uses24HourClock() ? 'HH:mm' : 'hh:mm A'),
    languageTag,
  );
}
