import { randomUUID } from 'node:crypto';
import { STATUS_CODES } from 'node:http';
import type { Duplex } from 'node:stream';

import type { ErrorRecord } from '@orlenta/contract';
import type { FastifyError, FastifyInstance, FastifyReply, FastifyRequest } from 'fastify';
import { NoResultError } from 'kysely';

import { DatabaseFull, DatabaseUnavailable } from '../database/connections';
import { languageFor, textsFor } from '../texts/texts';
import { INSTANT_PATTERN } from './fields';
import { type ErrorCode, RequestError } from './RequestError';

const OWN_CODES: Record<string, ErrorCode> = {
  FST_ERR_CTP_BODY_TOO_LARGE: 'TOO_LARGE',
};

type Failure = RequestError | (FastifyError & { constraint?: string });

/** Says which field is wrong and why: "body/0/title must NOT have fewer than 1 characters" → "0/title must …". */
function explainValidation({ validation = [], validationContext = 'body' }: FastifyError): RequestError {
  const [first] = validation;
  const field = first?.instancePath.replace(/^\//, '') || validationContext;
  // An id in a path may come from a link that the user opened.
  if (validationContext === 'params' && /id$/i.test(field)) return new RequestError('NOT_FOUND');
  if (/(^|\/)title$/.test(field)) return new RequestError('TITLE_NOT_VALID');
  const problem =
    first?.params.pattern === INSTANT_PATTERN ? 'must be a date from 1970 to 2199' : first?.message;
  return new RequestError('NOT_VALID', { explanation: `Not valid: ${field} ${problem ?? ''}.` });
}

function toRequestError(error: Failure): RequestError | undefined {
  if (error instanceof RequestError) return error;
  if (error instanceof DatabaseUnavailable) return new RequestError('UNAVAILABLE');
  if (error instanceof DatabaseFull) return new RequestError('DISK_FULL');
  // Two concurrent registrations of one address are only caught by the unique constraint.
  if (error.constraint === 'account_email') return new RequestError('EMAIL_TAKEN');
  // The account was deleted, or merged into another one, while this request was under way.
  if (error instanceof NoResultError || error.constraint?.endsWith('account_id_fkey'))
    return new RequestError('NOT_SIGNED_IN');
  // Data that a column can't hold, such as the character 0.
  if (error.code?.startsWith('22')) return new RequestError('NOT_VALID');
  if (error.validation) return explainValidation(error);
  if (error.statusCode && error.statusCode < 500)
    return new RequestError(OWN_CODES[error.code] ?? 'NOT_VALID');
  return undefined;
}

function send(request: FastifyRequest, reply: FastifyReply, { code, status, details }: RequestError) {
  const language = languageFor(request.headers['accept-language']);
  const explanation = language === 'en' ? details.explanation : undefined;
  const record: ErrorRecord = {
    errorCode: code,
    errorMessage: explanation ?? textsFor(language).errors[code],
    correlationId: request.id,
  };
  return reply.code(status).send(record);
}

/** Sends every error as an `ErrorRecord`; internal details go only to the log. */
export function handleError(error: Failure, request: FastifyRequest, reply: FastifyReply): void {
  const known = toRequestError(error);
  if (!known) console.error(`${request.id} ${request.method} ${request.routeOptions.url}`, error.stack);
  void send(request, reply, known ?? new RequestError('FAILED'));
}

const CONNECTION_ERRORS: Record<string, [status: number, code: ErrorCode]> = {
  ERR_HTTP_REQUEST_TIMEOUT: [408, 'FAILED'],
  HPE_HEADER_OVERFLOW: [431, 'TOO_LARGE'],
};

/** Closing a connection while the client still sends resets it, and the client may lose the response. */
const CLOSE_DELAY_MS = 5000;

/** For a request that is too slow or is not HTTP. Its headers are not known, so the text is English. */
export function handleConnectionError(error: NodeJS.ErrnoException, socket: Duplex): void {
  // What the client goes on sending is no request either.
  if (socket.writableEnded) return;
  const [status, errorCode] = CONNECTION_ERRORS[error.code ?? ''] ?? [400, 'NOT_VALID'];
  const record: ErrorRecord = {
    errorCode,
    errorMessage: textsFor('en').errors[errorCode],
    correlationId: randomUUID(),
  };
  const body = JSON.stringify(record);
  const head = [
    `HTTP/1.1 ${status} ${STATUS_CODES[status]}`,
    'Content-Type: application/json; charset=utf-8',
    `Content-Length: ${Buffer.byteLength(body)}`,
    'Connection: close',
  ];
  if (!socket.writable) return void socket.destroy();
  socket.end(`${head.join('\r\n')}\r\n\r\n${body}`);
  setTimeout(() => socket.destroy(), CLOSE_DELAY_MS).unref();
}

export function handleErrors(app: FastifyInstance) {
  app.setErrorHandler<Failure>(handleError);
}
