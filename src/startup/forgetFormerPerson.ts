import { LumetraPubSub, PersonChangedPubSubData } from '@orlenta/lumetra';

import { INITIAL_APP_STORE_STATE, useAppStore, useUserStore } from '#/stores';

const onPersonChanged = (_topic: string, { data }: PersonChangedPubSubData) => {
  const { userSummary } = useUserStore.getState();
  // During a sign-in the signed-in screens stay open until the new person's summary has loaded.
  const isSetUp = data?.userId !== undefined && userSummary?.onboardingCompleted === true;
  useUserStore.setState({ userSummary: isSetUp ? { onboardingCompleted: true } : undefined });
  useAppStore.setState(({ isSplashClosed }) => ({ ...INITIAL_APP_STORE_STATE, isSplashClosed }));
};

/** Empties the stores that have no service of their own. */
export function forgetFormerPerson(): void {
  LumetraPubSub.subscribe(PersonChangedPubSubData.token, onPersonChanged);
}
