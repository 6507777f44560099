import { DotEnv } from '../DotEnv';
import { AcceptableSpacesForMotivationBanner } from '../remoteConfig/documents';
import { isNameOf, RemoteConfigValidatorBase, type UncheckedFields } from './RemoteConfigValidatorBase';

/** The default themes are served by our own back end, whose address can have a port or be relative. */
const isOwnPicture = (address: unknown) =>
  typeof address === 'string' && address.startsWith(`${DotEnv.VELORA_APP_API_HOST}/motivation/`);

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
        const address = theme?.[picture];
        if (!this.isValidURL(address) && !isOwnPicture(address))
          yield `${name}.${picture} is invalid or missing`;
      }
    }
  }
}
