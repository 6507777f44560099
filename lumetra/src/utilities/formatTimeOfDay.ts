import { uses24HourClock } from '@orlenta/platform';

import { dateIn } from '../localization/dateLibrary';
import { LumetraNumberEditor } from './LumetraNumberEditor';

/**
 * A time of day, given in seconds after midnight, as the device's clock writes it: "08:30" or "08:30 AM".
 * It is the same text on every day, also when the clocks change.
 */
export function formatTimeOfDay(seconds: number, languageTag: string): string {
  const time = dateIn(languageTag, new Date(2000, 0, 1, 0, 0, seconds));
  return LumetraNumberEditor.convertToLocalizedNumber(
    time.format(uses24HourClock() ? 'HH:mm' : 'hh:mm A'),
    languageTag,
  );
}
