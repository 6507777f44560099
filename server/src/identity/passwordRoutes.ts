import type { FastifyPluginAsyncTypebox } from '@fastify/type-provider-typebox';
import type { FastifyReply } from 'fastify';
import Type from 'typebox';

import { change } from '../http/change';
import { text } from '../http/fields';
import { AttemptLimit } from '../limits/AttemptLimit';
import { findByEmail } from './accounts';
import { NewPassword } from './fields';
import { beginPasswordReset, finishPasswordReset } from './passwordReset';
import { resetPage } from './resetPage';

const mailAttempts = new AttemptLimit('password mail');

const mailText = (link: string) => `Choose a new password here, within the next hour:

${link}

You did not ask for this? Then nothing has changed, and you can delete this mail.`;

const sendPage = (reply: FastifyReply, page: string) =>
  reply
    .type('text/html; charset=utf-8')
    .header('Referrer-Policy', 'no-referrer')
    .header(
      'Content-Security-Policy',
      "default-src 'none'; style-src 'unsafe-inline'; frame-ancestors 'none'",
    )
    .send(page);

/** A forgotten password: the mail, and the page behind its link. */
export const passwordRoutes: FastifyPluginAsyncTypebox = async (app) => {
  const forgot = Type.Object({ email: text(254) });
  app.post('/api/v1/password/forgot', { schema: { body: forgot } }, async (request, reply) => {
    const email = request.body.email.trim();
    await mailAttempts.begin(request, email);
    return change(request, reply, async (db) => {
      const account = await findByEmail(db, email);
      if (!account?.email) return;
      const code = await beginPasswordReset(db, account.id);
      const link = `${app.publicUrl()}/auth/password/reset?code=${code}`;
      await app.outbox.send({
        accountId: account.id,
        to: account.email,
        subject: 'Your new password for Orlenta',
        text: mailText(link),
      });
    });
  });

  const link = Type.Object({ code: text(100) });
  app.get('/auth/password/reset', { schema: { querystring: link } }, async ({ query }, reply) =>
    sendPage(reply, resetPage('ask', query.code)),
  );

  const newPassword = Type.Object({ code: text(100), password: NewPassword });
  app.post('/auth/password/reset', { schema: { body: newPassword } }, async (request, reply) => {
    const isDone = await finishPasswordReset(request, request.body.code, request.body.password);
    return sendPage(reply, resetPage(isDone ? 'done' : 'expired'));
  });
};
