import type { FastifyPluginAsyncTypebox } from '@fastify/type-provider-typebox';
import type { FastifyRequest } from 'fastify';
import Type from 'typebox';

import { filledText } from '../http/fields';
import { sendPage } from '../web/plainPage';

const CALLBACK_PATH = '/auth/callback';

/**
 * Keeps the provider's answer for the app that has opened the pop-up, and takes it out of the address at once: it holds a
 * key to the account. Chromium's list of visited pages shows the first address all the same; see `useToken`.
 */
const TAKE_ANSWER = `signInAnswer = location.search + '&' + location.hash.slice(1);
history.replaceState(null, '', location.pathname);`;
const CALLBACK_PAGE = `<!doctype html><script>${TAKE_ANSWER}</script><title>Orlenta</title>`;

/** The user agent of the phone apps names their HTTP library instead. */
export const isFromBrowser = ({ headers }: FastifyRequest) =>
  headers['user-agent']?.startsWith('Mozilla/') ?? false;

/** The address that has to be registered with each provider. */
export const redirectAddress = (request: FastifyRequest) => request.server.publicUrl(request) + CALLBACK_PATH;

/** A browser signs in through a pop-up: from here to the provider, and back to a page from which the app reads the answer. */
export const popUpRoutes: FastifyPluginAsyncTypebox = async (app) => {
  const schema = {
    params: Type.Object({ provider: Type.String() }),
    querystring: Type.Object({ state: filledText(100) }),
  };
  app.get('/auth/authorize/:provider', { schema }, async (request, reply) => {
    const { state } = request.query;
    const page = app.providers.find(({ name }) => name.toLowerCase() === request.params.provider)?.signInPage;
    if (!page)
      return reply.redirect(`${CALLBACK_PATH}#${new URLSearchParams({ state, error: 'not_set_up' })}`);
    const query = new URLSearchParams({
      ...page.query,
      redirect_uri: redirectAddress(request),
      state,
      nonce: state,
    });
    return reply.redirect(`${page.url}?${query}`);
  });

  app.get(CALLBACK_PATH, async (_request, reply) => sendPage(reply, CALLBACK_PAGE, { script: TAKE_ANSWER }));
};
