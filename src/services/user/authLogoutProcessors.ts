import type { AuthLogoutPayload, IAuthLogoutProcessor } from '@orlenta/lumetra';

import { Events } from '#/constants/events';

import { logEvent } from '../events/logEvent';

export class LogoutEventAuthLogoutProcessor implements IAuthLogoutProcessor {
  async process({ isUserDeleted }: AuthLogoutPayload): Promise<void> {
    logEvent(isUserDeleted ? Events.DELETE_ACCOUNT : Events.LOGOUT);
  }
}
