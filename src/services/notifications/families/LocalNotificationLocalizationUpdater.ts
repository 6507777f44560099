import { LumetraPubSub } from '@orlenta/lumetra';

import { PubSubToken } from '#/constants/AppConstantsIndex';

import { getFamilies } from './getFamilies';

/** Translates the pending notifications after a change of language. This needs no network, and moves no time. */
export class LocalNotificationLocalizationUpdater {
  init(): void {
    LumetraPubSub.subscribe(PubSubToken.LANGUAGE_UPDATE, this.onLanguageUpdate);
  }

  readonly onLanguageUpdate = (): void => getFamilies().forEach((family) => void family.relocalize());
}
