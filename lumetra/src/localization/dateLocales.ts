interface DateLocale {
  load(): Promise<unknown>;
  /** Overrides of the dayjs locale data. Weekdays begin with Sunday. */
  amendments?: {
    weekdays?: string[];
    weekdaysShort?: string[];
    monthsShort?: string[];
    meridiem?(hour: number, minute: number, isLowerCase: boolean): string;
  };
}

const words = (text: string) => text.split(' ');

/** Month and weekday names of every language except English, which is built into dayjs. */
export const dateLocales: Readonly<Record<string, DateLocale | undefined>> = {
  ar: {
    load: () => import('dayjs/locale/ar'),
    amendments: {
      monthsShort: words('ي ف م أ و ن ل غ س ك ب د'),
      // The dayjs default treats noon as a.m.
      meridiem: (hour) => (hour < 12 ? 'ص' : 'م'),
    },
  },
  de: {
    load: () => import('dayjs/locale/de'),
    amendments: { monthsShort: words('Jan. Febr. März Apr. Mai Juni Juli Aug. Sept. Okt. Nov. Dez.') },
  },
  es: {
    load: () => import('dayjs/locale/es'),
    amendments: {
      monthsShort: words('ENE FEB MAR ABR MAY JUN JUL AGO SEP OCT NOV DIC'),
      weekdaysShort: words('DO LU MA MI JU VI SA'),
      meridiem(hour, _minute, isLowerCase) {
        const text = hour < 12 ? 'a. m.' : 'p. m.';
        return isLowerCase ? text : text.toUpperCase();
      },
    },
  },
  fr: { load: () => import('dayjs/locale/fr') },
  he: {
    load: () => import('dayjs/locale/he'),
    amendments: {
      monthsShort: words("ינו' פבר' מרץ' אפר' מאי' יוני יולי אוג' ספט' אוק' נוב' דצמ'"),
    },
  },
  id: {
    load: () => import('dayjs/locale/id'),
    amendments: { monthsShort: words('Jan Feb Mar Apr Mei Jun Jul Agu Sep Okt Nov Dec') },
  },
  it: { load: () => import('dayjs/locale/it') },
  ja: { load: () => import('dayjs/locale/ja') },
  pt: {
    load: () => import('dayjs/locale/pt-br'),
    amendments: { weekdays: words('Domingo Segunda Terça Quarta Quinta Sexta Sábado') },
  },
  ru: {
    load: () => import('dayjs/locale/ru'),
    amendments: {
      monthsShort: words('янв. фев. мар. апр. мая июн. июл. авг. сент. окт. нояб. дек.'),
      weekdaysShort: words('Вс Пн Вт Ср Чт Пт Сб'),
    },
  },
  tr: {
    load: () => import('dayjs/locale/tr'),
    amendments: { weekdaysShort: words('Paz Pzt Sal Çar Per Cum Cts') },
  },
};
