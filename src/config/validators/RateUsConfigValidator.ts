/*
 * Validates a document with an identifier, a flag, a list of trigger actions and two optional
 * localization keys, yielding its messages to the inherited validate.
 */
import { RateUsTriggerAction } from '../remoteConfig/documents';
import { isNameOf, RemoteConfigValidatorBase, type UncheckedFields } from './RemoteConfigValidatorBase';

export class RateUsConfigValidator extends RemoteConfigValidatorBase {
  readonly validatorId = 'rate_us_config';

  protected *findErrors(config: UncheckedFields): Iterable<string> {
    yield* this.checkIdentifier(config, 'rateUsConfigId');
    if (typeof config.isEnabled !== 'boolean') yield 'isEnabled is invalid or empty';
    if (!Array.isArray(config.triggerAction)) {
      yield 'triggerAction is invalid or empty';
    } else {
      // An empty list passes, as there is nothing to loop over.
      for (const action of config.triggerAction) {
        if (!isNameOf(RateUsTriggerAction, action)) {
          yield `${action} is not include RateUsTriggerAction in triggerAction`;
        }
      }
    }
    // An absent key passes, but an empty string is reported.
    for (const name of ['onboardingRateUsScreenButtonKey', 'rateUsModalCtaButtonKey']) {
      yield* this.checkLocalizationKey({ key: config[name], name, isOptional: true });
    }
  }
}
