/*
 * Formats an ISO date as day and month, with the day first for Turkish only.
 */
import { useDayjs } from '../../localization';
import { useLocalization } from '../../provider';

export function useDayTitle(dateIso: string): string {
  const { languageTag, localizeNum } = useLocalization();
  const dayjs = useDayjs();
  return localizeNum(dayjs(dateIso).format(languageTag === 'tr' ? 'D MMMM' : 'MMMM D'));
}
