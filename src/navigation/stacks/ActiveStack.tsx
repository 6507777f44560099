import {
  LumetraPortalHost,
  LumetraPortalHostNames,
  LumetraPubSub,
  PersonChangedPubSubData,
  useTopic,
} from '@orlenta/lumetra';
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

const getStackState = () =>
  navigationRef.isReady()
    ? (navigationRef.getRootState()?.routes[0]?.state as NavigationState | undefined)
    : undefined;

/** Replaces all open screens by a new first one. */
function beginAnew(state = getStackState()): void {
  const name = state?.routeNames?.[0];
  if (name) navigationRef.dispatch({ ...CommonActions.reset({ routes: [{ name }] }), target: state.key });
}

/** After a stack switch React Navigation keeps a route that both stacks define, with no screen to go back to. */
function dropRoutesOfOtherStack(): void {
  const state = getStackState();
  if (state?.routes[0]?.name !== state?.routeNames?.[0]) beginAnew(state);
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

  // The open screens hold what the former person saw and typed. After a sign-out the other stack replaces them.
  useTopic(PersonChangedPubSubData, ({ userId }) => {
    if (userId && stack === NavigationStack.INTERNAL_STACK) beginAnew();
  });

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
