import dayjs, { type ConfigType } from 'dayjs';

import '../localization/dateLibrary';
import { LumetraNumberEditor } from '../utilities/LumetraNumberEditor';
import { DateAndTimeFormattingUtilities } from './DateAndTimeFormattingUtilities';

/** What a date may come as: a date, a timestamp, an ISO text or an object of the date library. */
export type DateForFormatting = ConfigType;

/** Writes dates with the templates of one language. Names and digits are those of the app's language. */
export abstract class TemplateFormatter<Key extends string> {
  protected readonly dateAndTimeFormattingUtilities = new DateAndTimeFormattingUtilities();

  protected constructor(
    readonly language: string,
    private readonly formattingTemplate: Readonly<Record<Key, string>>,
  ) {}

  protected format(date: DateForFormatting, key: Key): string {
    if (!this.dateAndTimeFormattingUtilities.isValidDate(date)) return '';
    const { capitalizeFirstLetter, dateFormattingString } =
      this.dateAndTimeFormattingUtilities.getFormattingResult(key, this.formattingTemplate);
    const text = LumetraNumberEditor.convertToLocalizedNumber(
      dayjs(date).format(dateFormattingString),
      dayjs.locale(),
    );
    return capitalizeFirstLetter ? text.charAt(0).toUpperCase() + text.slice(1) : text;
  }
}
