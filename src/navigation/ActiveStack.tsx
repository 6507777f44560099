import { LumetraPortalHost, LumetraPortalHostNames, LumetraPubSub } from '@orlenta/lumetra';
import { CommonActions, type NavigationState } from '@react-navigation/native';
import { useEffect } from 'react';

import { NavigationStack, PortalHostNames } from '#/constants/AppConstantsIndex';
import { NavigationStackUpdatedPubSubData } from '#/messages';
import { MaintenanceScreen } from '#/startup/maintenance/MaintenanceScreen';
import { useAuthenticationStore } from '#/stores';

import { useActiveNavigationStack } from './activeNavigationStack';
import { ExternalStack } from './ExternalStack';
import { InternalStack } from './InternalStack';
import { navigationRef } from './NavigationFunctions';

/** The library carries a route that both stacks have over into the new one, where nothing lies beneath it. */
function dropRoutesOfOtherStack(): void {
  const state =
    navigationRef.isReady() &&
    (navigationRef.getRootState()?.routes[0]?.state as NavigationState | undefined);
  const firstRoute = state && state.routeNames?.[0];
  if (!firstRoute || state.routes[0]?.name === firstRoute) return;
  navigationRef.dispatch({ ...CommonActions.reset({ routes: [{ name: firstRoute }] }), target: state.key });
}

/** The stack that the user belongs to, or the maintenance screen while the back end is out of service. */
export function ActiveStack() {
  const hadServiceShortage = useAuthenticationStore((state) => state.hadServiceShortage);
  const stack = useActiveNavigationStack();

  useEffect(() => {
    if (hadServiceShortage) return;
    dropRoutesOfOtherStack();
    LumetraPubSub.publish(new NavigationStackUpdatedPubSubData({ stack }));
  }, [stack, hadServiceShortage]);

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
