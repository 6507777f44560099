import { createHash } from 'node:crypto';

import type { FastifyReply, FastifyRequest, preValidationAsyncHookHandler } from 'fastify';
import Type from 'typebox';

import { text } from '../http/fields';
import { languageFor } from '../texts/texts';

const RIGHT_TO_LEFT_LANGUAGES = ['ar', 'he'];

export const directionOf = (language: string) => (RIGHT_TO_LEFT_LANGUAGES.includes(language) ? 'rtl' : 'ltr');

export const escapeHtml = (value: string) =>
  value.replace(/[&<>"']/g, (character) => `&#${character.charCodeAt(0)};`);

/** The query parameter `lang`. */
export const Language = Type.Optional(text(35));

/** The query of a mailed link. A link that a mail program has cut off counts as expired. */
export const MailedLink = Type.Object({ code: Type.String({ default: '' }), lang: Language });

/** A mail program may encode the "&" of a link once more, or repeat parts of it. The first value of a parameter counts. */
export const repairMailedLink: preValidationAsyncHookHandler = async (request) => {
  const query = request.url.replace(/^[^?]*/, '').replace(/(%26|&)(amp;)?/gi, '&');
  request.query = Object.fromEntries([...new URLSearchParams(query)].reverse());
};

/** A link carries the app's language, which can differ from that of the browser that opens it. */
export const pageLanguage = ({
  query,
  headers,
}: Pick<FastifyRequest, 'headers'> & { query: { lang?: string } }) =>
  languageFor(query.lang ?? headers['accept-language']);

/** A small page with a heading. It needs no script, so it works in every browser. */
export function plainPage(language: string, title: string, bodyHtml: string, headerHtml = ''): string {
  return `<!doctype html>
<html lang="${language}" dir="${directionOf(language)}">
<meta charset="utf-8">
<meta name="viewport" content="width=device-width">
<title>${escapeHtml(title)} · Orlenta</title>
<link rel="stylesheet" href="/content/assets/fonts.css">
<style>
  body { font: clamp(14px, 4.3vw, 17px)/1.5 Inter, Almarai, system-ui, sans-serif; overflow-wrap: break-word; max-width: 28rem; margin: clamp(1.5rem, 40vw - 12rem, 15vh) auto; padding: 0 1.5rem; color: #242e42; background: #fff }
  @supports not (hanging-punctuation: first) { body { text-wrap: pretty } }
  :lang(ja) { line-break: strict; word-break: auto-phrase }
  a { color: #21106f; font-weight: 600 }
  .logo { display: flex; align-items: center; gap: .75rem; margin: 0 0 2rem }
  .icon { border-radius: 23% }
  h1 { font-size: 1.4em; line-height: 1.25 }
  input, button { font: inherit; box-sizing: border-box; width: 100%; padding: .75rem; border: 0 }
  input { font-size: max(1em, 16px); margin: .25rem 0 1.5rem; border-radius: 10px; color: inherit; background: #f5f7f9 }
  input:focus { outline: 1.5px solid #21106f }
  button { border-radius: 12px; color: #fff; background: #21106f; font-weight: 600; cursor: pointer }
</style>
${headerHtml}
<h1>${escapeHtml(title)}</h1>
${bodyHtml}
</html>`;
}

const LOGO = `
<a class="logo" href="/">
  <img src="/content/assets/icon.svg" alt="" width="48" height="48" class="icon">
  <img src="/content/assets/name.svg" alt="Orlenta" height="24">
</a>`;

/** A page that a mail leads to. Outside the app, it must show whose page it is. */
export const pageWithLogo = (language: string, title: string, bodyHtml: string) =>
  plainPage(language, title, bodyHtml, LOGO);

/** The page may be shown inside the app's frame only when it opts in, and run only the one inline script that it names. */
export const sendPage = (reply: FastifyReply, page: string, { isFramed = false, script = '' } = {}) =>
  reply
    .type('text/html; charset=utf-8')
    .header('Referrer-Policy', 'no-referrer')
    .header(
      'Content-Security-Policy',
      `default-src 'none'; script-src ${script ? `'sha256-${createHash('sha256').update(script).digest('base64')}'` : "'none'"}; img-src 'self'; style-src 'self' 'unsafe-inline'; font-src 'self'; frame-ancestors ${isFramed ? "'self'" : "'none'"}`,
    )
    .send(page);
