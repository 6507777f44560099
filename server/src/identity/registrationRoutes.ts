import { randomUUID } from 'node:crypto';

import Type from 'typebox';

import { change } from '../http/change';
import type { EndpointRoutes } from '../http/endpoints';
import { filledText } from '../http/fields';
import { RequestError } from '../http/RequestError';
import { Limit } from '../limits/Limit';
import { networkOf } from '../limits/network';
import { findByEmail, registerAccount } from './accounts';
import { confirmAddress } from './emailConfirmation';
import { Email, NewPassword } from './fields';
import { comesAlong, GuestDataField } from './guests';
import { checkPassword, hashNewPassword } from './passwords';
import { endSessions } from './sessions';
import { findSignUp, noteSignUp } from './signUps';

/** Rate-limited, because a refused registration reveals that an address has an account. */
const refusedRegistrations = new Limit('refused registrations', 30);

const Registration = Type.Object({
  email: Email,
  name: filledText(100),
  surname: filledText(100),
  password: NewPassword,
  guest_data: GuestDataField,
});

/**
 * Creates an account with an address and a password, to which the app then signs in. It is the guest's own, unless the guest
 * leaves everything behind: then it is another one, and the sign-in deletes the guest's.
 */
export const registrationRoutes: EndpointRoutes = async (app) => {
  app.post('/api/v1/user/register/match', { schema: { body: Registration } }, async (request, reply) => {
    const { account } = request;
    const { email, name, surname, password, guest_data: word } = request.body;
    const network = networkOf(request.callerIp);
    await refusedRegistrations.use(app.db, network);
    const owner = await findByEmail(app.db, email);
    const begun = await findSignUp(app.db, account.sessionId);
    if (owner && owner.id !== begun && owner.id !== account.id) throw new RequestError('EMAIL_TAKEN');
    if (!owner && !begun && account.isRegistered) throw new RequestError('ALREADY_REGISTERED');
    await refusedRegistrations.giveBack(app.db, network);
    // An app may register once more when the response to the sign-in was lost.
    if (owner && !begun) {
      if (!(await checkPassword(request, owner, password))) throw new RequestError('EMAIL_TAKEN');
      return change(request, reply, async (db) => {
        await db.updateTable('account').set({ name, surname }).where('id', '=', owner.id).execute();
      });
    }
    const passwordHash = await hashNewPassword(request, account.id, password);
    return change(request, reply, async (db) => {
      const guest = { app: request.server, db, accountId: account.id };
      const staysOwn = account.isRegistered || (await comesAlong(guest, true, word));
      const registration = { email, name, surname, passwordHash };
      // A sign-in or a password reset may have ended the sign-up meanwhile.
      let id = await findSignUp(db, account.sessionId);
      if (id) await db.updateTable('account').set(registration).where('id', '=', id).execute();
      else {
        const { language } = await db
          .selectFrom('account')
          .select('language')
          .where('id', '=', account.id)
          .executeTakeFirstOrThrow();
        id = staysOwn ? account.id : randomUUID();
        await registerAccount(db, { id, language, ...registration });
      }
      // Whoever else has used the anonymous account must not read what its owner writes from now on.
      await endSessions(db, id, account.sessionId);
      await noteSignUp(db, account.sessionId, id);
      if (!owner) await confirmAddress(request, db, email, id);
    });
  });
};
