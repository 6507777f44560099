/*
 * Holds the validators of documents with only a few fields. Each findErrors is a generator that
 * the inherited validate runs to its end, so one pass reports several mistakes. The name lists
 * come from AppConfig and the remote document definitions, so a name added there is accepted here
 * without a change.
 */
import { AppConfig } from '../AppConfig';
import { CALENDAR_TABS, EXTERNAL_AUTHENTICATORS } from '../remoteConfig/documents';
import { isNameOf, RemoteConfigValidatorBase, type UncheckedFields } from './RemoteConfigValidatorBase';

export class InsightsConfigValidator extends RemoteConfigValidatorBase {
  readonly validatorId = 'insights_config';

  protected *findErrors(config: UncheckedFields): Iterable<string> {
    yield* this.checkIdentifier(config, 'insightsConfigId');
    if (typeof config.isCloseButtonVisible !== 'boolean') yield 'isCloseButtonVisible is invalid or empty';
    if (!Array.isArray(config.availableLanguages)) {
      yield 'availableLanguages is invalid or empty';
      // Ends the generator, because a value that is not an array cannot be looped over as a list.
      // The messages yielded before still count, but a check added below the loop would be skipped
      // in this case.
      return;
    }
    for (const language of config.availableLanguages) {
      // The comparison is exact: 'en' passes while 'EN' is reported. An empty list yields nothing.
      if (!isNameOf(AppConfig.availableLanguages, language)) {
        yield `${language} is not a invalid languga tag in availableLanguages`;
      }
    }
  }
}

export class ExternalAuthenticatorsConfigValidator extends RemoteConfigValidatorBase {
  readonly validatorId = 'external_authenticators_config';

  protected *findErrors(config: UncheckedFields): Iterable<string> {
    yield* this.checkIdentifier(config, 'configId');
    if (!Array.isArray(config.availableAuthenticators)) {
      yield 'availableAuthenticators is invalid or empty';
      // As in InsightsConfigValidator, checks that do not depend on the list must stand above this
      // return.
      return;
    }
    for (const name of config.availableAuthenticators) {
      if (!isNameOf(EXTERNAL_AUTHENTICATORS, name)) {
        yield `${name} is not include  AvailableAuthenticators in availableAuthenticators`;
      }
    }
  }
}

export class CalendarScreenInitialTabConfigValidator extends RemoteConfigValidatorBase {
  readonly validatorId = 'calendar_screen_initial_tab_config';

  protected *findErrors(config: UncheckedFields): Iterable<string> {
    yield* this.checkIdentifier(config, 'calendarScreenInitialTabConfigId');
    // The else keeps it to one message: an empty string is only invalid, while 'journal' is a
    // valid string but not a known tab.
    if (!this.isValidString({ value: config.initialTab })) yield 'initialTab is invalid or missing';
    else if (!isNameOf(CALENDAR_TABS, config.initialTab)) yield 'initalTab is not included in Tabs';
  }
}

export class WalkthroughConfigValidator extends RemoteConfigValidatorBase {
  readonly validatorId = 'walkthrough_config';

  protected *findErrors(config: UncheckedFields): Iterable<string> {
    yield* this.checkIdentifier(config, 'walkthroughConfigId');
    if (typeof config.enabled !== 'boolean') yield 'enabled is undefined or empty';
  }
}

export class AchievementsConfigValidator extends RemoteConfigValidatorBase {
  readonly validatorId = 'achievements_config';

  protected *findErrors(config: UncheckedFields): Iterable<string> {
    yield* this.checkIdentifier(config, 'achievementsConfigId');
    if (typeof config.enabled !== 'boolean') yield 'enabled is undefined or empty';
    // Zero passes, since the check is value >= 0. -1, NaN and a numeric string such as '3' are
    // reported.
    if (!this.isValidPositiveNumber({ value: config.badgeEarnedControlFrequency })) {
      yield 'badgeEarnedControlFrequency is invalid or missing';
    }
  }
}

export class HabitStreaksConfigValidator extends RemoteConfigValidatorBase {
  readonly validatorId = 'habit_streaks_config';

  protected *findErrors(config: UncheckedFields): Iterable<string> {
    yield* this.checkIdentifier(config, 'habitStreaksConfigId');
    if (typeof config.enabled !== 'boolean') yield 'enabled is invalid or empty';
  }
}

export class BrazeConfigValidator extends RemoteConfigValidatorBase {
  readonly validatorId = 'braze_config';

  /**
   * Unlike the other validators here, this one demands no identifier, so a document with only a
   * boolean enabled is accepted.
   */
  protected *findErrors(config: UncheckedFields): Iterable<string> {
    if (typeof config.enabled !== 'boolean') yield 'enabled is invalid or empty';
  }
}
