import { LumetraPortalHost, LumetraPortalHostNames, LumetraPubSub } from '@orlenta/lumetra';
import { CommonActions, type NavigationState } from '@react-navigation/native';
import { useEffect } from 'react';

import { NavigationStack, PortalHostNames } from '#/constants/AppConstantsIndex';
import { NavigationStackUpdatedPubSubData } from '#/messages';
import { MaintenanceScreen } from '#/startup/maintenance/MaintenanceScreen';
import { useAuthenticationStore } from '#/stores';

import { useActiveNavigationStack } from '../activeNavigationStack';
import { navigationRef } from '../NavigationFunctions';
import { ExternalStack } from './ExternalStack';
import { InternalStack } from './InternalStack';

/** After a stack switch React Navigation keeps a route that both stacks define, with no screen to go back to. */
function dropRoutesOfOtherStack(): void {
  const state =
    navigationRef.isReady() &&
    (navigationRef.getRootState()?.routes[0]?.state as NavigationState | undefined);
  const firstRoute = state && state.routeNames?.[0];
  if (!firstRoute || state.routes[0]?.name === firstRoute) return;
  navigationRef.dispatch({ ...CommonActions.reset({ routes: [{ name: firstRoute }] }), target: state.key });
}

/** The signed-in or signed-out stack, or the maintenance screen while the back end is unavailable. */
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
