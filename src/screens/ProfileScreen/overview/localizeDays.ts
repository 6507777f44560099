import { LumetraUnitLocalizer, type useLocalization } from '@orlenta/lumetra';

type Localization = Pick<ReturnType<typeof useLocalization>, 'localize' | 'localizeNum' | 'languageTag'>;

/** "2 *days*". In Arabic and Hebrew the word alone means two. */
export function localizeDays(value: number, { localize, localizeNum, languageTag }: Localization): string {
  const units = new LumetraUnitLocalizer(languageTag);
  const count = { unit: 'day', value } as const;
  const isNumberShown = value !== 2 || units.getShouldValueBeDisplayed(count);
  return localize('profileScreen_statSection_totalDaysCard_day_text', [
    isNumberShown ? localizeNum(value) : '',
    units.localizeUnit(count),
  ]).trim();
}
