import type { UserDetail } from '@orlenta/contract';
import { messageOf } from '@orlenta/lumetra';

import { PubSubToken } from '#/constants/AppConstantsIndex';

/** Carries what was saved. Published after every change of the user's details, not only at the end of the onboarding. */
export class OnboardingCompletePubSubData extends messageOf<Partial<UserDetail>>(
  PubSubToken.ONBOARDING_COMPLETE,
) {}
/** The server has counted the day on which the app is used. */
export class OpenAppLoggedPubSubData extends messageOf(PubSubToken.OPEN_APP_LOGGED) {}
export class ResetHabitsDataPubSubData extends messageOf(PubSubToken.RESET_HABITS_DATA) {}
