import dayjs, { type ConfigType } from 'dayjs';

import '../localization/DateLibrarySetup';
import { capitalized } from '../utilities/capitalized';
import { LumetraNumberEditor } from '../utilities/LumetraNumberEditor';
import { DateAndTimeFormattingUtilities } from './DateAndTimeFormattingUtilities';
import type { LANGUAGE_TO_DEFAULT_DATE_FORMATTING_TEMPLATE } from './dateTemplates';

type Language = keyof typeof LANGUAGE_TO_DEFAULT_DATE_FORMATTING_TEMPLATE;

/** A Date, a timestamp, an ISO string or a dayjs object. */
export type DateForFormatting = ConfigType;

/** Formats dates with the templates of one language. Names and digits are those of the app's language. */
export abstract class TemplateFormatter<Key extends string> {
  abstract readonly language: Language;
  protected abstract readonly templatesByLanguage: Readonly<Record<Language, Readonly<Record<Key, string>>>>;
  protected readonly dateAndTimeFormattingUtilities = new DateAndTimeFormattingUtilities();

  get formattingTemplate(): Readonly<Record<Key, string>> {
    return this.templatesByLanguage[this.language];
  }

  protected format(date: DateForFormatting, key: Key): string {
    if (!this.dateAndTimeFormattingUtilities.isValidDate(date)) return '';
    const { capitalizeFirstLetter, dateFormattingString } =
      this.dateAndTimeFormattingUtilities.getFormattingResult(key, this.formattingTemplate);
    const text = LumetraNumberEditor.convertToLocalizedNumber(
      dayjs(date).format(dateFormattingString),
      dayjs.locale(),
    );
    return capitalizeFirstLetter ? capitalized(text, this.language) : text;
  }
}
