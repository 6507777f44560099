import { AcceptableSpacesForMotivationBanner } from '../remoteConfig/documents';
import { isNameOf, RemoteConfigValidatorBase, type UncheckedFields } from './RemoteConfigValidatorBase';

export class MotivationConfigValidator extends RemoteConfigValidatorBase {
  readonly validatorId = 'motivation_config';

  protected *findErrors(config: UncheckedFields): Iterable<string> {
    yield* this.checkIdentifier(config, 'motivationConfigId');
    if (typeof config.enabled !== 'boolean') yield 'enabled is invalid or missing';
    if (!this.isValidPositiveNumber({ value: config.howManyTextWillDisplayEachDay })) {
      yield 'howManyTextWillDisplayEachDayInvaidOrMissing is invalid or missing';
    }
    if (!Array.isArray(config.plusUserSpaces)) {
      yield 'plusUserSpaces is invalid or missing';
    } else {
      for (const space of config.plusUserSpaces) {
        if (!isNameOf(AcceptableSpacesForMotivationBanner, space)) {
          yield `${space} in plusUserSpaces is not acceptable item`;
        }
      }
    }
    if (!Array.isArray(config.themeImageData)) {
      yield 'themeImageData is invalid or missing';
      return;
    }
    for (const [position, theme] of config.themeImageData.entries()) {
      const name = `themeImageData[${position}]`;
      if (!this.isValidString({ value: theme?.id })) yield `${name}.id is invalid or missing`;
      for (const picture of ['blurImage', 'tinyImage', 'image']) {
        if (!this.isValidURL(theme?.[picture])) yield `${name}.${picture} is invalid or missing`;
      }
    }
  }
}
