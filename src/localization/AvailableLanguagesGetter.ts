import type { IAvailableLanguagesGetter } from '@orlenta/lumetra';

import { AppConfig } from '#/config/AppConfigIndex';

export class AvailableLanguagesGetter implements IAvailableLanguagesGetter {
  get = () => AppConfig.availableLanguages;
}
