import type { Command } from '@orlenta/lumetra';

import { HabitItemUpdateFailPubSubData } from '#/messages';

import { resolveService } from '../../serviceLocator';

/** For the screens that have shown the change already: they take it back, and say why. */
export function updateFailureOf({ errorMessage }: Command): HabitItemUpdateFailPubSubData {
  const localization = resolveService('ILocalizationService');
  return new HabitItemUpdateFailPubSubData({
    errorMessage: errorMessage ?? localization.localize('global_iapErrorMessage_text'),
  });
}
