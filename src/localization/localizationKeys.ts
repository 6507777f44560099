import type extraTexts from './extras/en';
import type englishTexts from './tables/en';

declare module '@orlenta/lumetra' {
  // eslint-disable-next-line @typescript-eslint/no-empty-object-type -- only an interface can be added to
  interface LocalizationKeys extends Record<keyof typeof englishTexts | keyof typeof extraTexts, string> {}
}
