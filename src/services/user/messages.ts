import type { UserDetail } from '@orlenta/contract';

import { PubSubToken } from '#/constants/AppConstantsIndex';
import { messageOf } from '#/messages/messageOf';

/** Carries what was saved. Published after every change of the user's details, not only at the end of the onboarding. */
export class OnboardingCompletePubSubData extends messageOf<Partial<UserDetail>>(
  PubSubToken.ONBOARDING_COMPLETE,
) {}
export class ResetHabitsDataPubSubData extends messageOf(PubSubToken.RESET_HABITS_DATA) {}
