import { randomInt } from 'node:crypto';
import { setMaxListeners } from 'node:events';
import { setTimeout } from 'node:timers/promises';

import type { FastifyPluginAsyncTypebox } from '@fastify/type-provider-typebox';
import Type from 'typebox';

import { change } from '../http/change';
import { text } from '../http/fields';
import { RequestError } from '../http/RequestError';
import { Limit } from '../limits/Limit';
import { networkOf } from '../limits/network';
import { languageFor, textsFor } from '../texts/texts';
import { Language, MailedLink, pageLanguage, repairMailedLink, sendPage } from '../web/plainPage';
import { findByEmail } from './accounts';
import { NewPassword } from './fields';
import { accountOfReset, beginPasswordReset, countPasswordMail, finishPasswordReset } from './passwordReset';
import { resetPage, SEND_ONCE } from './resetPage';

const EMAIL_SHAPE = /^[^\s@]+@[^\s@]+\.[^\s@]+$/;

const MIN_DELAY_MS = 500;
const MAX_DELAY_MS = 3000;

const requests = new Limit('password mails from network', 50);

const SAVED_PAGE = '/auth/password/saved';

/** A forgotten password: the mail, and the page behind its link. */
export const passwordRoutes: FastifyPluginAsyncTypebox = async (app) => {
  const mails = new Set<Promise<void>>();
  const closing = new AbortController();
  setMaxListeners(0, closing.signal);
  app.addHook('onClose', async () => {
    closing.abort();
    await Promise.all(mails);
  });

  /** The transaction keeps the account from being deleted before its mail is in the outbox. */
  const sendMail = (email: string, language: string) =>
    app.db.transaction().execute(async (db) => {
      const account = await findByEmail(db, email);
      if (!account?.email) return;
      if (!(await countPasswordMail(db, account))) return;
      const code = await beginPasswordReset(db, account.id);
      const { subject, mailIntro, mailOutro } = textsFor(language).passwordReset;
      const link = `${app.publicUrl()}/auth/password/reset?lang=${language}&code=${code}`;
      await app.outbox.send({
        accountId: account.id,
        to: account.email,
        subject,
        text: [mailIntro, link, mailOutro].join('\n\n'),
      });
    });

  const forgot = Type.Object({ email: text(254) });
  app.post('/api/v1/password/forgot', { schema: { body: forgot } }, async (request, reply) => {
    const email = request.body.email.trim();
    // An unknown address gets the same response as a known one; only a malformed one is reported.
    if (!EMAIL_SHAPE.test(email)) throw new RequestError('EMAIL_NOT_VALID');
    await requests.use(app.db, networkOf(request.callerIp));
    let isRepeat = true;
    await change(request, reply, async () => void (isRepeat = false));
    if (isRepeat) return;
    // Not at once: the time of this response, or of the caller's next one, would tell whether the address has an account.
    const mail = setTimeout(randomInt(MIN_DELAY_MS, MAX_DELAY_MS), undefined, { signal: closing.signal })
      .catch(() => {})
      .then(() => sendMail(email, languageFor(request.headers['accept-language'])))
      .catch((error: Error) => console.error(`A password mail could not be written: ${error.message}`))
      .finally(() => mails.delete(mail));
    mails.add(mail);
  });

  const link = { schema: { querystring: MailedLink }, preValidation: repairMailedLink };
  app.get('/auth/password/reset', link, async (request, reply) => {
    const { code } = request.query;
    const isOpen = await accountOfReset(app.db, code);
    const page = resetPage(isOpen ? 'ask' : 'expired', pageLanguage(request), code);
    return sendPage(reply, page, { script: SEND_ONCE });
  });

  const newPassword = {
    querystring: Type.Object({ lang: Language }),
    body: Type.Object({ code: text(100), password: NewPassword }),
  };
  // The form is sent to the address of the link.
  const form = { schema: newPassword, preValidation: repairMailedLink };
  app.post('/auth/password/reset', form, async (request, reply) => {
    const language = pageLanguage(request);
    const isDone = await finishPasswordReset(request, request.body.code, request.body.password);
    // A page of its own can be loaded again. This one would send the form, or ask for the link, which has ended.
    if (isDone) return reply.redirect(`${SAVED_PAGE}?lang=${language}`, 303);
    return sendPage(reply, resetPage('expired', language));
  });
  app.get(SAVED_PAGE, { schema: { querystring: Type.Object({ lang: Language }) } }, (request, reply) =>
    sendPage(reply, resetPage('done', pageLanguage(request))),
  );
};
