import { AppConfig } from '../AppConfig';
import { isNameOf, RemoteConfigValidatorBase, type UncheckedFields } from './RemoteConfigValidatorBase';

export class BannerConfigValidator extends RemoteConfigValidatorBase {
  readonly validatorId = 'banner_config';

  protected *findErrors(config: UncheckedFields): Iterable<string> {
    yield* this.checkIdentifier(config, 'bannerConfigId');
    const banner = config.plus;
    if (!this.isValidObject(banner)) {
      yield 'plus is missing or invalid value';
      return;
    }
    if (typeof banner.enabled !== 'boolean') yield 'plus.enabled is missing or invalid';
    if (!this.isValidString({ value: banner.deeplink, isOptional: true })) {
      yield 'plus.deeplink is not a string at least 1 character';
    }
    if (banner.image) yield* this.findErrorsOfImages(banner.image);
    if (banner.button) yield* this.findErrorsOfButton(banner.button as UncheckedFields);
  }

  private *findErrorsOfImages(images: unknown): Iterable<string> {
    if (!this.isValidObject(images)) {
      yield 'plus.image is not an object';
      return;
    }
    for (const [language, address] of Object.entries(images)) {
      if (!isNameOf(AppConfig.availableLanguages, language)) {
        yield `plus.image.${language} is invalid langluage key`;
      } else if (address && typeof address !== 'string') {
        yield `plus.image.${language} value is not a string`;
      }
    }
  }

  private *findErrorsOfButton(button: UncheckedFields): Iterable<string> {
    if (!this.isValidObject(button)) yield 'plus.button is not an object';
    const { color, tapColor, textColor, textKey } = button;
    if (!this.isValidColor(color)) yield 'plus.button.color is not a string at least 1 character';
    if (!this.isValidColor(tapColor)) yield 'plus.button.tapcolor is not a string at least 1 character';
    if (!this.isValidColor(textColor)) yield 'plus.button.textcolor is not a string at least 1 character';
    yield* this.checkLocalizationKey({
      key: textKey,
      name: 'plus.config.button.textKey',
      isOptional: true,
    });
  }
}
