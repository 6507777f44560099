import type { ConfigType, Dayjs } from 'dayjs';

import { useLocalization } from '../provider/LocalizationProvider';
import { dateIn } from './DateLibrarySetup';

/**
 * `dayjs` for components. React Compiler would keep text formatted with the plain `dayjs` after a language change.
 *
 * @example
 * const dayjs = useDayjs();
 * const title = dayjs(selectedDay).format('dddd, DD');
 */
export function useDayjs(): (date?: ConfigType) => Dayjs {
  const { languageTag } = useLocalization();
  return (date) => dateIn(languageTag, date);
}
