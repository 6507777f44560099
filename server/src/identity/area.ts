import type { Area } from '../areas';
import { accountRoutes } from './accountRoutes';
import { dropIdleAccounts } from './dropIdleAccounts';
import { emailConfirmationRoutes } from './emailConfirmation';
import { passwordRoutes } from './passwordRoutes';
import { registrationRoutes } from './registrationRoutes';
import { signInRoutes } from './signInRoutes';

/** For this long a used refresh token is recognised as stolen when it comes back. */
const SPENT_TOKEN_KEPT_MS = 90 * 24 * 60 * 60 * 1000;

export const area: Area = {
  openRoutes: [signInRoutes, passwordRoutes, emailConfirmationRoutes],
  personalRoutes: [accountRoutes, registrationRoutes],
  async tidy({ db }) {
    const now = new Date();
    await db.deleteFrom('silentCode').where('endsAt', '<', now).execute();
    await db.deleteFrom('passwordReset').where('endsAt', '<', now).execute();
    await db.deleteFrom('emailConfirmation').where('endsAt', '<', now).execute();
    await db
      .deleteFrom('tokenPair')
      .using('session')
      .whereRef('session.id', '=', 'sessionId')
      .whereRef('tokenPair.round', '<', 'session.round')
      .where('accessEndsAt', '<', new Date(now.getTime() - SPENT_TOKEN_KEPT_MS))
      .execute();
    await dropIdleAccounts(db);
  },
};
