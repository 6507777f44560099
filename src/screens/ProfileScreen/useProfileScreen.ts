import { useTopic } from '#/hooks';
import { resolveService } from '#/services/serviceLocator';
import { SyncUserStoreCommand } from '#/services/user/commands';
import { ResetHabitsDataPubSubData } from '#/services/user/messages';
import { useAuthenticationStore, useUserStore } from '#/stores';

/** Who the user is. */
export function useProfileScreen() {
  const user = useAuthenticationStore((state) => state.userInfo);
  const nickname = useUserStore((state) => state.userSummary?.nickname);
  useTopic(ResetHabitsDataPubSubData, () =>
    resolveService('ICommandBus').sendAsync(new SyncUserStoreCommand()),
  );

  const fullName = user?.name && user.surname ? `${user.name} ${user.surname}` : undefined;
  return {
    userInfo: {
      name: nickname || fullName,
      imageUrl: user?.imageUrl,
      isRegistered: user?.isRegistered ?? false,
    },
  };
}
