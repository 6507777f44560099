/*
 * Prints sample values through the library's formatters, below a row of chips that switch the
 * language. Pressing a chip calls setLanguage, and the new languageTag marks the active chip. The
 * tag is also handed explicitly to formatTimeOfDay and getLocaleAwareWeekdays, which are plain
 * functions, whereas the formatters obtained from hooks are called without it.
 */
import {
  formatTimeOfDay,
  getLocaleAwareWeekdays,
  LANGUAGE_TO_DEFAULT_DATE_FORMATTING_TEMPLATE,
  LumetraChip,
  LumetraText,
  scaleHeight,
  scaleWidth,
  useDateFormatter,
  useLocalization,
  useLumetraUnitLocalizer,
  useNumberFormatter,
  type LumetraDateFormatKeys,
} from '@orlenta/lumetra';
import { StyleSheet, View } from 'react-native';

import { AppConfig } from '#/config/AppConfigIndex';

import { Page } from '../parts/Page';
import { Section } from '../parts/Section';

/**
 * The English table supplies the list of keys for every language, so the same formats appear in
 * the same order whichever chip is active.
 */
const dateKeys = Object.keys(LANGUAGE_TO_DEFAULT_DATE_FORMATTING_TEMPLATE.en) as LumetraDateFormatKeys[];
/**
 * Months count from zero, so this is 5 March 2024, 15:04 in the device's time zone. A fixed moment
 * keeps the output comparable from day to day.
 */
const afternoon = new Date(2024, 2, 5, 15, 4);

/** Dates, times, numbers and counted words in every language of the app. */
export default function Words() {
  const { languageTag, localize, localizeNum, setLanguage } = useLocalization();
  const { formatDate } = useDateFormatter();
  const { formatNumber } = useNumberFormatter();
  const { localizeUnitWithValue } = useLumetraUnitLocalizer();

  // Builds the sentence in two steps: the localizer returns the value and the unit word for the
  // count, then both fill the template. The argument order, number first and unit second, is part
  // of the contract with the translations.
  const repeat = (count: number) => {
    const { value, unit } = localizeUnitWithValue({ unit: 'day', value: count });
    return localize('editRepeatSheet_feedback_everyXDays_text', [localizeNum(value), unit]);
  };

  // The time sample passes 8.5 × 3600 = 30600, the seconds from midnight to 08:30. The counts 2, 5
  // and 11 fall into different plural forms in some languages; in Arabic they are the dual, the
  // few and the many form.
  return (
    <Page>
      <View style={styles.languages}>
        {AppConfig.availableLanguages.map((tag) => (
          <LumetraChip
            key={tag}
            text={tag}
            active={tag === languageTag}
            onPress={() => void setLanguage(tag)}
          />
        ))}
      </View>
      <Section title="Dates">
        {dateKeys.map((key) => (
          <LumetraText variant="body1Regular" key={key}>
            {formatDate(afternoon, key)}
          </LumetraText>
        ))}
      </Section>
      <Section title="Time, weekdays, number">
        <LumetraText variant="body1Regular">{formatTimeOfDay(8.5 * 3600, languageTag)}</LumetraText>
        <LumetraText variant="body1Regular">
          {getLocaleAwareWeekdays(languageTag)
            .map((day) => day.shortName)
            .join(' · ')}
        </LumetraText>
        <LumetraText variant="body1Regular">
          {formatNumber({ value: 1234.5, fractionDigits: 2, shouldLocalizeNumber: true })}
        </LumetraText>
      </Section>
      <Section title="Counted words">
        {[2, 5, 11].map((count) => (
          <LumetraText variant="body1Regular" key={count}>
            {repeat(count)}
          </LumetraText>
        ))}
      </Section>
    </Page>
  );
}

const styles = StyleSheet.create({
  languages: { flexDirection: 'row', flexWrap: 'wrap', columnGap: scaleWidth(8), rowGap: scaleHeight(8) },
});
