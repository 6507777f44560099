import { isRightToLeftLanguage, LanguageUpdatePubSubData, LumetraLanguageScreen } from '@orlenta/lumetra';

import { AppConfig } from '#/config/AppConfig';
import { IS_RTL } from '#/constants/AppConstantsIndex';
import { Events } from '#/constants/events';
import { useQelNavigation, useTopic } from '#/hooks';
import { logEvent } from '#/services/events/logEvent';

export default function LanguageScreen() {
  const navigation = useQelNavigation();
  // This message comes before the restart that a change of direction needs; `onLanguageChange` comes after it.
  useTopic(LanguageUpdatePubSubData, ({ languageTag }) =>
    logEvent(Events.CHANGE_LANGUAGE, { language: languageTag }),
  );

  const leave = (language: string) => {
    // In a browser, a step back in the history would cancel the restart.
    if (isRightToLeftLanguage(language) === IS_RTL) navigation.goBack();
  };
  return <LumetraLanguageScreen languages={AppConfig.availableLanguages} onLanguageChange={leave} />;
}
