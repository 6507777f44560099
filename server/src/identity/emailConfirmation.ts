import type { FastifyPluginAsyncTypebox } from '@fastify/type-provider-typebox';
import type { FastifyRequest } from 'fastify';

import type { Database } from '../database/openDatabase';
import { Limit } from '../limits/Limit';
import { languageFor, textsFor } from '../texts/texts';
import {
  escapeHtml,
  MailedLink,
  pageLanguage,
  pageWithLogo,
  repairMailedLink,
  sendPage,
} from '../web/plainPage';
import { inboxOf } from './accounts';
import { hashSecret, newSecret } from './secrets';

const LINK_LIFETIME_MS = 7 * 24 * 60 * 60 * 1000;

/** Repeated registration and deletion must not flood somebody else's inbox. */
const mailsToAddress = new Limit('confirmation mails', 5, 'day');

/**
 * Asks for the confirmation of an account's new address. What was mailed to a former one says nothing about it. The account
 * works without the confirmation, so a mail over the limit is only left out.
 */
export async function confirmAddress(
  request: FastifyRequest,
  db: Database,
  email: string,
  accountId: string,
) {
  await db.updateTable('account').set({ emailConfirmedAt: null }).where('id', '=', accountId).execute();
  await db.deleteFrom('emailConfirmation').where('accountId', '=', accountId).execute();
  await db.deleteFrom('passwordReset').where('accountId', '=', accountId).execute();
  if (!(await mailsToAddress.tryUse(db, inboxOf(email)))) return;
  const code = newSecret();
  await db
    .insertInto('emailConfirmation')
    .values({ hash: hashSecret(code), accountId, endsAt: new Date(Date.now() + LINK_LIFETIME_MS) })
    .execute();
  const language = languageFor(request.headers['accept-language']);
  const { subject, mailIntro, mailOutro } = textsFor(language).emailConfirmation;
  const link = `${request.server.publicUrl()}/auth/email/confirm?lang=${language}&code=${code}`;
  await request.server.outbox.send({
    accountId,
    to: email,
    subject,
    text: [mailIntro, link, mailOutro].join('\n\n'),
  });
}

/** The link works until it expires: a mail scanner may have opened it before the person does. */
export const emailConfirmationRoutes: FastifyPluginAsyncTypebox = async (app) => {
  const options = { schema: { querystring: MailedLink }, preValidation: repairMailedLink };
  app.get('/auth/email/confirm', options, async (request, reply) => {
    const owner = app.db
      .selectFrom('emailConfirmation')
      .select('accountId')
      .where('hash', '=', hashSecret(request.query.code))
      .where('endsAt', '>', new Date());
    const { numUpdatedRows } = await app.db
      .updateTable('account')
      .set({ emailConfirmedAt: new Date() })
      .where('id', 'in', owner)
      .executeTakeFirst();

    const language = pageLanguage(request);
    const { emailConfirmation: texts, passwordReset } = textsFor(language);
    const title = numUpdatedRows > 0n ? texts.doneTitle : passwordReset.expiredTitle;
    return sendPage(reply, pageWithLogo(language, title, `<p>${escapeHtml(texts.pageText)}</p>`));
  });
};
