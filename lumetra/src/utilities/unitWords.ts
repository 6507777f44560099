import type { PluralGroup } from './pluralGroup';

export type LumetraUnit = 'day' | 'week' | 'month' | 'minute' | 'time';

/** `other` is the fallback for categories without a word of their own. */
type Word = Partial<Record<PluralGroup, string>> & { other: string };

const one = (one: string, other: string): Word => ({ one, other });
const same = (other: string): Word => ({ other });
const russian = (one: string, few: string, other: string): Word => ({ one, few, other });
const hebrew = (one: string, two: string, other: string): Word => ({ one, two, other });
const arabic = (one: string, two: string, few: string, many: string): Word => ({
  one,
  two,
  few,
  many,
  other: one,
});

/** Every unit follows a number or stands for it: "2 days", "يومين". */
export const unitWords: Readonly<Record<string, Record<LumetraUnit, Word> | undefined>> &
  Readonly<Record<'en', Record<LumetraUnit, Word>>> = {
  ar: {
    day: arabic('يوم', 'يومين', 'أيام', 'يومًا'),
    week: arabic('أسبوع', 'أسبوعين', 'أسابيع', 'أسبوعًا'),
    month: arabic('شهر', 'شهرين', 'أشهر', 'شهرًا'),
    minute: arabic('دقيقة', 'دقيقتين', 'دقائق', 'دقيقة'),
    time: arabic('مرة', 'مرتين', 'مرات', 'مرة'),
  },
  de: {
    day: one('Tag', 'Tage'),
    week: one('Woche', 'Wochen'),
    month: one('Monat', 'Monate'),
    minute: one('Minute', 'Minuten'),
    time: same('Mal'),
  },
  en: {
    day: one('day', 'days'),
    week: one('week', 'weeks'),
    month: one('month', 'months'),
    minute: one('minute', 'minutes'),
    time: one('time', 'times'),
  },
  es: {
    day: one('día', 'días'),
    week: one('semana', 'semanas'),
    month: one('mes', 'meses'),
    minute: one('minuto', 'minutos'),
    time: one('vez', 'veces'),
  },
  fr: {
    day: one('jour', 'jours'),
    week: one('semaine', 'semaines'),
    month: same('mois'),
    minute: one('minute', 'minutes'),
    time: same('fois'),
  },
  he: {
    day: hebrew('יום', 'יומיים', 'ימים'),
    week: hebrew('שבוע', 'שבועיים', 'שבועות'),
    month: hebrew('חודש', 'חודשיים', 'חודשים'),
    minute: one('דקה', 'דקות'),
    time: one('פעם', 'פעמים'),
  },
  id: {
    day: same('hari'),
    week: same('minggu'),
    month: same('bulan'),
    minute: same('menit'),
    time: same('kali'),
  },
  it: {
    day: one('giorno', 'giorni'),
    week: one('settimana', 'settimane'),
    month: one('mese', 'mesi'),
    minute: one('minuto', 'minuti'),
    time: one('volta', 'volte'),
  },
  ja: {
    day: same('日'),
    week: same('週間'),
    month: same('か月'),
    minute: same('分'),
    time: same('回'),
  },
  pt: {
    day: one('dia', 'dias'),
    week: one('semana', 'semanas'),
    month: one('mês', 'meses'),
    minute: one('minuto', 'minutos'),
    time: one('vez', 'vezes'),
  },
  ru: {
    day: russian('день', 'дня', 'дней'),
    week: russian('неделя', 'недели', 'недель'),
    month: russian('месяц', 'месяца', 'месяцев'),
    minute: russian('минута', 'минуты', 'минут'),
    time: russian('раз', 'раза', 'раз'),
  },
  tr: {
    day: same('gün'),
    week: same('hafta'),
    month: same('ay'),
    minute: same('dakika'),
    time: same('kez'),
  },
};
