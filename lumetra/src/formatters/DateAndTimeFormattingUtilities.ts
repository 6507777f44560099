import { uses24HourClock } from '@orlenta/platform';
import dayjs, { type ConfigType } from 'dayjs';

import { UPPERCASE_PREFIX_FOR_DATE_AND_TIME_FORMATTING } from './dateTemplates';

export class DateAndTimeFormattingUtilities {
  readonly uses24HourClockFormat = uses24HourClock();

  /** Also false for 0: a date that was never set. */
  isValidDate(date: ConfigType): boolean {
    return Boolean(date) && dayjs(date).isValid();
  }

  getFormattingResult<Key extends string>(key: Key, templates: Readonly<Record<Key, string>>) {
    const template = templates[key];
    const capitalizeFirstLetter = template.startsWith(UPPERCASE_PREFIX_FOR_DATE_AND_TIME_FORMATTING);
    const pattern = capitalizeFirstLetter
      ? template.slice(UPPERCASE_PREFIX_FOR_DATE_AND_TIME_FORMATTING.length)
      : template;
    return {
      capitalizeFirstLetter,
      dateFormattingString: this.updateFormattingStringForAMPMIfNeeded(pattern),
    };
  }

  /** On a device with a 24-hour clock "hh:mm a" becomes "HH:mm". Words in brackets stay as they are. */
  updateFormattingStringForAMPMIfNeeded(pattern: string): string {
    if (!this.uses24HourClockFormat) return pattern;
    return pattern.replace(/\[[^\]]*\]|\s*a|h/gi, (part) => {
      if (part.startsWith('[')) return part;
      return part.toLowerCase() === 'h' ? 'H' : '';
    });
  }
}
