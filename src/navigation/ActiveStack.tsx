import { LumetraPortalHost, LumetraPortalHostNames, LumetraPubSub } from '@orlenta/lumetra';
import { useEffect, useEffectEvent } from 'react';

import { NavigationStack, PortalHostNames } from '#/constants/AppConstantsIndex';
import { NavigationStackUpdatedPubSubData } from '#/messages';
import { MaintenanceScreen } from '#/startup/maintenance/MaintenanceScreen';
import { useAuthenticationStore } from '#/stores';

import { useActiveNavigationStack } from './activeNavigationStack';
import { ExternalStack } from './ExternalStack';
import { InternalStack } from './InternalStack';

/** The stack that the user belongs to, or the maintenance screen while the back end is out of service. */
export function ActiveStack() {
  const hadServiceShortage = useAuthenticationStore((state) => state.hadServiceShortage);
  const stack = useActiveNavigationStack();

  const announceStack = useEffectEvent(() => {
    if (!hadServiceShortage) LumetraPubSub.publish(new NavigationStackUpdatedPubSubData({ stack }));
  });
  useEffect(() => announceStack(), [stack]);

  if (hadServiceShortage) return <MaintenanceScreen />;
  return (
    <LumetraPortalHost name={LumetraPortalHostNames.HighestOrderHost}>
      <LumetraPortalHost name={LumetraPortalHostNames.ModalHost}>
        <LumetraPortalHost name={PortalHostNames.OverRootStack} />
        {stack === NavigationStack.EXTERNAL_STACK ? <ExternalStack /> : <InternalStack />}
      </LumetraPortalHost>
    </LumetraPortalHost>
  );
}
