import type { AuthTokenReply } from '@orlenta/contract';
import type { FastifyError, FastifyReply, FastifyRequest } from 'fastify';

/** The longest that browsers allow. Each renewal of the tokens starts it again. */
const LIFETIME_SECONDS = 400 * 24 * 60 * 60;

interface SessionCookie {
  name: string;
  rules: string;
}

const originOf = (address: string) => (URL.canParse(address) ? new URL(address).origin : undefined);

/** The origin of the page that sends the request, if it is this server's own. No page can forge these headers. */
function ownPageOf(request: FastifyRequest): string | undefined {
  const { origin, 'sec-fetch-site': relation } = request.headers;
  // The phone apps send no origin.
  if (!origin) return undefined;
  // Browsers leave this header out over plain http, and older ones always.
  if (relation) return relation === 'same-origin' ? origin : undefined;
  // A proxy may add TLS without saying so. Then a page on https of the very host is ours too.
  const schemes = [request.protocol, 'https'];
  const addresses = [
    request.server.publicUrl(request),
    ...schemes.map((scheme) => `${scheme}://${request.host}`),
  ];
  return addresses.some((address) => originOf(address) === origin) ? origin : undefined;
}

/**
 * Safari deletes what a page has stored after a week without a visit, which would cost an anonymous user the account.
 * It keeps a server's cookies, so a browser gets its refresh token as a cookie too.
 *
 * A stranger who can write this cookie puts visitors into an account of their own and reads what they write there.
 * Browsers accept a name with `__Host-` only over https, from the host itself. So over https no other name is read, not
 * even the one that was used before: nothing tells such a cookie from a planted one.
 *
 * The ports of a host share cookies, and may belong to different servers. So the name holds the page's origin.
 */
function cookieFor(request: FastifyRequest): SessionCookie | undefined {
  const origin = ownPageOf(request);
  if (!origin) return undefined;
  return origin.startsWith('https:')
    ? { name: `__Host-orlentaSession_${encodeURIComponent(origin)}`, rules: 'Path=/; Secure' }
    : { name: `orlentaSession_${origin.replace(/\W+/g, '_')}`, rules: 'Path=/auth/token' };
}

function setCookie(request: FastifyRequest, reply: FastifyReply, refreshToken: string, seconds: number) {
  const cookie = cookieFor(request);
  if (!cookie) return;
  const rules = `${cookie.rules}; Max-Age=${seconds}; HttpOnly; SameSite=Strict`;
  reply.header('Set-Cookie', `${cookie.name}=${refreshToken}; ${rules}`);
}

export function readSessionCookie(request: FastifyRequest): string | undefined {
  const cookie = cookieFor(request);
  if (!cookie) return undefined;
  const start = `${cookie.name}=`;
  const pairs = request.headers.cookie?.split('; ') ?? [];
  return pairs.find((pair) => pair.startsWith(start))?.slice(start.length);
}

const isSentByCookie = ({ body }: FastifyRequest) =>
  (body as { grant_type?: string } | undefined)?.grant_type === 'session_cookie';

/** The cookie that a request has in place of a token. Without it, a repeated request is another one. */
export const cookieOfSender = (request: FastifyRequest) =>
  isSentByCookie(request) ? readSessionCookie(request) : undefined;

/** A hook, so that a response that is repeated for a retry sets the cookie too. */
export async function sendSessionCookie(request: FastifyRequest, reply: FastifyReply, answer: unknown) {
  const { refresh_token: refreshToken } = answer as Partial<AuthTokenReply>;
  if (refreshToken) setCookie(request, reply, refreshToken, LIFETIME_SECONDS);
  return answer;
}

/**
 * For requests that end a session. The cookie could belong to another user of the browser if a renewal for that user was
 * answered after a sign-in.
 */
export async function removeSessionCookie(request: FastifyRequest, reply: FastifyReply) {
  if (reply.statusCode < 500) setCookie(request, reply, '', 0);
}

/** Every first visit asks for a session, so having none is no error. */
export function answerWithoutSession(error: FastifyError, request: FastifyRequest, reply: FastifyReply) {
  if (!isSentByCookie(request) || error.code !== 'NOT_SIGNED_IN') throw error;
  setCookie(request, reply, '', 0);
  return reply.code(204).send();
}
