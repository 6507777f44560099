import { randomUUID } from 'node:crypto';

import Type from 'typebox';

import type { Database } from '../database/openDatabase';
import { change } from '../http/change';
import type { EndpointRoutes } from '../http/endpoints';
import { filledText } from '../http/fields';
import { RequestError } from '../http/RequestError';
import { reserveBytes } from '../limits/dailyAllowance';
import { Limit } from '../limits/Limit';
import { networkOf } from '../limits/network';
import { findByEmail, registerAccount } from './accounts';
import { confirmAddress } from './emailConfirmation';
import { Email, NewPassword } from './fields';
import { comesAlong, GuestDataField } from './guests';
import { checkPassword, hashNewPassword } from './passwords';
import { hashSecret } from './secrets';
import { endSessions } from './sessions';

/** Rate-limited, because a refused registration reveals that an address has an account. */
const refusedRegistrations = new Limit('refused registrations', 30);

const Registration = Type.Object({
  email: Email,
  name: filledText(100),
  surname: filledText(100),
  password: NewPassword,
  guest_data: GuestDataField,
  form_token: Type.Optional(filledText(100)),
});

/**
 * Creates an account with an address and a password, to which the app then signs in. It is the guest's own, unless the guest
 * leaves everything behind: then it is another one, and the sign-in deletes the guest's.
 *
 * The response may be lost, and the person may then correct the form. So until somebody has signed in, the same form changes
 * the account that it has created. Its token proves that, and not the session, which others of the family may share.
 */
export const registrationRoutes: EndpointRoutes = async (app) => {
  app.post('/api/v1/user/register/match', { schema: { body: Registration } }, async (request, reply) => {
    const { account } = request;
    const { email, name, surname, password, guest_data: word, form_token: formToken } = request.body;
    const signUpForm = formToken ? hashSecret(formToken) : null;
    const network = networkOf(request.callerIp);
    await refusedRegistrations.use(app.db, network);
    const owner = await findByEmail(app.db, email);
    const isOfThisForm = signUpForm !== null && owner?.signUpForm === signUpForm;
    if (owner && !isOfThisForm) {
      // The response to the sign-in may have been lost, or the page reloaded before it.
      const mayBeOwn = owner.id === account.id || owner.signUpForm !== null;
      if (!mayBeOwn || !(await checkPassword(request, owner, password)))
        throw new RequestError('EMAIL_TAKEN');
      await refusedRegistrations.giveBack(app.db, network);
      return change(request, reply, async (db) => {
        await db.updateTable('account').set({ name, surname }).where('id', '=', owner.id).execute();
      });
    }

    await refusedRegistrations.giveBack(app.db, network);
    const passwordHash = await hashNewPassword(request, account.id, password);
    const registration = { email, name, surname, passwordHash, signUpForm };
    const correct = (db: Database) =>
      db
        .updateTable('account')
        .set(registration)
        .where('signUpForm', '=', signUpForm)
        .returning('id')
        .executeTakeFirst();
    const create = async (db: Database) => {
      if (account.isRegistered) throw new RequestError('ALREADY_REGISTERED');
      const staysOwn = await comesAlong({ app: request.server, db, accountId: account.id }, true, word);
      const { language } = await db
        .selectFrom('account')
        .select('language')
        .where('id', '=', account.id)
        .executeTakeFirstOrThrow();
      if (staysOwn) return registerAccount(db, { id: account.id, language, ...registration });
      const reservedBytes = await reserveBytes(db, request);
      return registerAccount(db, { id: randomUUID(), language, reservedBytes, ...registration });
    };
    return change(request, reply, async (db) => {
      const { id } = (await correct(db)) ?? (await create(db));
      // Whoever else has used the anonymous account must not read what its owner writes from now on.
      await endSessions(db, id, account.sessionId);
      if (!owner) await confirmAddress(request, db, email, id);
    });
  });
};
