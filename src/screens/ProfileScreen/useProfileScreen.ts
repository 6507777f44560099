import { inNameOrder, useAuthentication, useLocalization } from '@orlenta/lumetra';

import { useTopic } from '#/hooks';
import { resolveService } from '#/services/serviceLocator';
import { SyncUserStoreCommand } from '#/services/user/commands';
import { useIsRegistered } from '#/services/user/membership';
import { ResetHabitsDataPubSubData } from '#/services/user/messages';
import { useAuthenticationStore, useUserStore } from '#/stores';

import { useSettingsSections } from '../SettingsScreens/useSettingsSections';

/** Who the user is, and what the settings offer. */
export function useProfileScreen() {
  const { languageTag } = useLocalization();
  const user = useAuthenticationStore((state) => state.userInfo);
  const nickname = useUserStore((state) => state.userSummary?.nickname);
  const sectionData = useSettingsSections();
  const { logout, isLoggingOut } = useAuthentication();
  useTopic(ResetHabitsDataPubSubData, () =>
    resolveService('ICommandBus').sendAsync(new SyncUserStoreCommand()),
  );

  const fullName =
    user?.name && user.surname ? inNameOrder(languageTag, user.name, user.surname).join(' ') : undefined;
  return {
    userInfo: {
      name: nickname ?? fullName,
      imageUrl: user?.imageUrl,
      /** Undefined while it is not known. */
      isRegistered: useIsRegistered(),
    },
    sectionData,
    isLoggingOut,
    onLogoutPress: async () => void (await logout()),
  };
}
