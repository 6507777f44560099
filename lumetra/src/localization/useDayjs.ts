import type { ConfigType, Dayjs } from 'dayjs';

import { useLocalization } from '../provider/LocalizationProvider';
import { dateIn } from './dateLibrary';

/**
 * `dayjs` for components. What they write with the plain one, the compiler keeps when the language changes.
 *
 * @example
 * const dayjs = useDayjs();
 * const title = dayjs(selectedDay).format('dddd, DD');
 */
export function useDayjs(): (date?: ConfigType) => Dayjs {
  const { languageTag } = useLocalization();
  return (date) => dateIn(languageTag, date);
}
