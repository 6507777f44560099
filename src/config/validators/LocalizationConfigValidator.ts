import { AppConfig } from '../AppConfig';
import { isNameOf, RemoteConfigValidatorBase, type UncheckedFields } from './RemoteConfigValidatorBase';

/** Must not query the localization sources: the remote source reads this document, which would recurse. */
export class LocalizationConfigValidator extends RemoteConfigValidatorBase {
  readonly validatorId = 'localizations_config';

  protected *findErrors(config: UncheckedFields): Iterable<string> {
    for (const [language, texts] of Object.entries(config)) {
      if (!isNameOf(AppConfig.availableLanguages, language)) {
        yield `Invalid language tag: ${language}`;
      } else if (!this.isValidObject(texts)) {
        yield `Invalid translations for ${language}: Not an object`;
      } else {
        for (const [key, text] of Object.entries(texts)) {
          if (typeof text !== 'string') {
            yield `Invalid value for key "$${key}" in language $${language}: Not a string`;
          }
        }
      }
    }
  }
}
