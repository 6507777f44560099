import { getPluralGroup, type ILocalizationService, type LocalizationKey } from '@orlenta/lumetra';

type Forms = Partial<Record<ReturnType<typeof getPluralGroup>, string>>;

/**
 * The table's texts whose noun changes with the count, each with the forms that differ from it. Texts stand here in
 * place of keys, so that a text of the remote configuration is never replaced.
 */
export const PLURAL_FORMS: Readonly<Record<string, Readonly<Record<string, Forms>>>> = {
  ar: {
    '{0} دقيقة': { two: 'دقيقتان', few: '{0} دقائق' },
    '{0} ساعة': { two: 'ساعتان', few: '{0} ساعات' },
    '{0} ميل': { two: 'ميلان', few: '{0} أميال', many: '{0} ميلًا' },
    '{0} كوب': { two: 'كوبان', few: '{0} أكواب', many: '{0} كوبًا' },
    '{0} لتر': { two: 'لتران', few: '{0} لترات', many: '{0} لترًا' },
    '{0} أونصة': { two: 'أونصتان', few: '{0} أونصات' },
    '{0} رطل': { two: 'رطلان', few: '{0} أرطال', many: '{0} رطلًا' },
    '{0} قطعة': { two: 'قطعتان', few: '{0} قطع' },
    '{0} *عادات*': { two: '*عادتان*', many: '{0} *عادة*', other: '{0} *عادة*' },
    '{0} جوائز': { two: 'جائزتان', many: '{0} جائزة', other: '{0} جائزة' },
    '{0} مرات': { two: 'مرتان', many: '{0} مرة', other: '{0} مرة' },
    'تستغرق قراءته {0} دقائق': {
      one: 'تستغرق قراءته دقيقة واحدة',
      two: 'تستغرق قراءته دقيقتين',
      many: 'تستغرق قراءته {0} دقيقة',
      other: 'تستغرق قراءته {0} دقيقة',
    },
  },
  he: {
    '{0} שעות': { one: 'שעה אחת', two: 'שעתיים' },
    '{0} כוסות': { one: 'כוס אחת' },
    '{0} אונקיות': { one: 'אונקיה אחת' },
    '{0} יחידות': { one: 'יחידה אחת' },
  },
  ru: {
    '{0} *привычки*': { many: '{0} *привычек*' },
  },
};

/** A text with a count, in the plural form and the digits of its language. */
export function localizeCount(
  key: LocalizationKey,
  count: number,
  localization: Pick<ILocalizationService, 'localize' | 'localizeNum'>,
): string {
  const text = localization.localize(key);
  const [language, texts] = Object.entries(PLURAL_FORMS).find(([, forms]) => text in forms) ?? [];
  const form = language && texts?.[text]?.[getPluralGroup(language, count)];
  const number = localization.localizeNum(count);
  return form ? form.replace('{0}', number) : localization.localize(key, [number]);
}
