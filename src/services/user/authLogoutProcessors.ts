import type { AuthLogoutPayload, IAuthLogoutProcessor } from '@orlenta/lumetra';

import { Events } from '#/constants/events';
import { INITIAL_USER_STORE_STATE, useUserStore } from '#/stores';

import { logEvent } from '../events/logEvent';
import { resolveService } from '../serviceLocator';

export class ResetUserStoreAuthLogoutProcessor implements IAuthLogoutProcessor {
  async process(): Promise<void> {
    useUserStore.setState(INITIAL_USER_STORE_STATE);
  }
}

export class LogoutEventAuthLogoutProcessor implements IAuthLogoutProcessor {
  async process({ isUserDeleted }: AuthLogoutPayload): Promise<void> {
    logEvent(isUserDeleted ? Events.DELETE_ACCOUNT : Events.LOGOUT);
  }
}

export class AchievementsAuthLogoutProcessor implements IAuthLogoutProcessor {
  async process(): Promise<void> {
    resolveService('IAchievementsService').reset();
  }
}
