import { isRightToLeftLanguage, LanguageUpdatePubSubData, LumetraLanguageScreen } from '@orlenta/lumetra';
import { setRestartPath } from '@orlenta/platform';

import { AppConfig } from '#/config/AppConfig';
import { IS_RTL } from '#/constants/AppConstantsIndex';
import { Events } from '#/constants/events';
import { useQelNavigation, useTopic } from '#/hooks';
import { logEvent } from '#/services/events/logEvent';

export default function LanguageScreen() {
  const navigation = useQelNavigation();
  const needsRestart = (language: string) => isRightToLeftLanguage(language) !== IS_RTL;
  // This message comes before the restart that a change of direction needs; `onLanguageChange` comes after it.
  useTopic(LanguageUpdatePubSubData, ({ languageTag }) => {
    logEvent(Events.CHANGE_LANGUAGE, { language: languageTag });
    if (needsRestart(languageTag)) setRestartPath('/');
  });

  const leave = (language: string) => {
    // In a browser, a step back in the history would cancel the restart.
    if (!needsRestart(language)) navigation.goBack();
  };
  return <LumetraLanguageScreen languages={AppConfig.availableLanguages} onLanguageChange={leave} />;
}
