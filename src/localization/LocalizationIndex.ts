export { FirebaseRemoteLocalizationSource } from '#/services/localization/RemoteLocalizationSource';

export { AvailableLanguagesGetter } from './AvailableLanguagesGetter';
export { LocalLocalizationSource } from './LocalLocalizationSource';
