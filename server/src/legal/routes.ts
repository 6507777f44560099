import { readFile } from 'node:fs/promises';
import { join } from 'node:path';

import type { FastifyPluginAsyncTypebox } from '@fastify/type-provider-typebox';
import type { FastifyInstance } from 'fastify';
import Type from 'typebox';

import { unlessMissing } from '../operations/unlessMissing';
import { textsFor } from '../texts/texts';
import { escapeHtml, Language, pageLanguage, plainPage, sendPage } from '../web/plainPage';

type Page = 'terms' | 'privacy';

/** Written by the build of the web app. */
const LICENCES = '/licences.html';

/** The operator's own page, in this language or for all. */
async function ownPage(
  { folder }: FastifyInstance,
  page: Page,
  language: string,
): Promise<string | undefined> {
  const read = (name: string) => readFile(join(folder, name), 'utf8').catch(unlessMissing);
  return (await read(`${page}.${language}.html`)) ?? read(`${page}.html`);
}

/** The privacy page names the mail service and the sign-in providers only where this server uses them. */
function builtInPage(app: FastifyInstance, page: Page, language: string): string {
  const { terms, privacy } = textsFor(language);
  const providers = new Intl.ListFormat(language, { type: 'disjunction' }).format(
    app.providers.map(({ name }) => name),
  );
  const [title, ...paragraphs] =
    page === 'terms'
      ? [terms.title, terms.service, terms.content, terms.advice]
      : [
          privacy.title,
          privacy.stored,
          privacy.reports,
          privacy.notShared,
          app.sendsMail ? privacy.mail : '',
          providers && privacy.providers.replace('{0}', providers),
          privacy.deletion,
        ];
  const body = paragraphs.filter(Boolean).map((paragraph) => `<p>${escapeHtml(paragraph)}</p>`);
  // In a tab of its own: in the app's frame, the browser's way back would first lead out of this page.
  if (page === 'terms')
    body.push(`<p><a href="${LICENCES}" target="_blank">${escapeHtml(terms.licences)}</a></p>`);
  return plainPage(language, title, body.join('\n'));
}

export const legalRoutes: FastifyPluginAsyncTypebox = async (app) => {
  const schema = { querystring: Type.Object({ lang: Language }) };
  for (const page of ['terms', 'privacy'] as const) {
    app.get(`/${page}`, { schema }, async (request, reply) => {
      const language = pageLanguage(request);
      const own = await ownPage(app, page, language).catch((error: Error) => error);
      // Another text than the operator's would be wrong, so there is none until its file can be read.
      if (own instanceof Error) {
        console.error(`The page /${page} can't be shown: ${own.message}`);
        const { title } = textsFor(language)[page];
        const explanation = `<p>${escapeHtml(textsFor(language).errors.FAILED)}</p>`;
        return sendPage(reply.code(500), plainPage(language, title, explanation), { isFramed: true });
      }
      return sendPage(reply, own ?? builtInPage(app, page, language), { isFramed: true });
    });
  }
};
