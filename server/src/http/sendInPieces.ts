import { pipeline, Readable } from 'node:stream';
import { createGzip } from 'node:zlib';

import type { FastifyReply, FastifyRequest } from 'fastify';

import { acceptsGzip, GZIP_OPTIONS, markAsGzip } from './compressResponses';

const ITEMS_PER_PIECE = 100;

function* piecesOfList(items: unknown[]): Generator<string> {
  for (let start = 0; start < items.length; start += ITEMS_PER_PIECE) {
    const piece = JSON.stringify(items.slice(start, start + ITEMS_PER_PIECE)).slice(1, -1);
    yield start === 0 ? piece : `,${piece}`;
  }
}

function* piecesOf(answer: object): Generator<string> {
  if (Array.isArray(answer)) {
    yield '[';
    yield* piecesOfList(answer);
    yield ']';
    return;
  }
  let separator = '{';
  for (const [key, value] of Object.entries(answer)) {
    if (value === undefined) continue;
    yield `${separator}${JSON.stringify(key)}:`;
    if (Array.isArray(value)) yield* piecesOf(value);
    else yield JSON.stringify(value);
    separator = ',';
  }
  yield separator === '{' ? '{}' : '}';
}

/**
 * Sends a list, or a record with lists, as JSON. Writing and compressing megabytes at once would block all other
 * requests and take several times their memory.
 */
export function sendInPieces(request: FastifyRequest, reply: FastifyReply, answer: object): FastifyReply {
  reply.type('application/json; charset=utf-8');
  const pieces = Readable.from(piecesOf(answer));
  if (!acceptsGzip(request)) return reply.send(pieces);
  // An error means that the caller has disconnected.
  return markAsGzip(reply).send(pipeline(pieces, createGzip(GZIP_OPTIONS), () => {}));
}
