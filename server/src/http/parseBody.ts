import { parse } from 'node:querystring';

import formbody from '@fastify/formbody';
import type { FastifyInstance, FastifyRequest } from 'fastify';

import { RequestError } from './RequestError';

/** Far deeper than any record of the app, and far from where recursion over a body overflows the stack. */
const MAX_DEPTH = 32;

/** Twice as many as a hundred habits with all their steps. A megabyte of empty records would block the process. */
const MAX_VALUES = 50_000;

function isTooComplex(json: string): boolean {
  let depth = 0;
  let values = 0;
  let isInText = false;
  for (let index = 0; index < json.length && depth <= MAX_DEPTH && values <= MAX_VALUES; index++) {
    const character = json[index];
    if (character === '\\') index++;
    else if (character === '"') isInText = !isInText;
    else if (isInText) continue;
    else if (character === ',') values++;
    else if (character === '[' || character === '{') {
      depth++;
      values++;
    } else if (character === ']' || character === '}') depth--;
  }
  return depth > MAX_DEPTH || values > MAX_VALUES;
}

/** Keeps bodies as bytes until `parseBody`: parsed, they can take twenty times the memory. */
export async function readBodies(app: FastifyInstance): Promise<void> {
  const parser = app.getDefaultJsonParser('error', 'error');
  const parseJson = (request: FastifyRequest, json: string) =>
    new Promise((resolve, reject) => {
      // Some clients send a JSON content type with an empty body, for example with DELETE.
      if (json === '') resolve(undefined);
      else if (isTooComplex(json)) reject(new RequestError('NOT_VALID'));
      else void parser(request, json, (error, body) => (error ? reject(error) : resolve(body)));
    });
  app.addContentTypeParser<Buffer>('application/json', { parseAs: 'buffer' }, (request, bytes, done) =>
    done(null, () => parseJson(request, bytes.toString())),
  );
  await app.register(formbody, { parser: (form) => (() => parse(form)) as never });
}

/** Pictures stay as they are. */
export const parseBody = async ({ body }: FastifyRequest): Promise<unknown> =>
  typeof body === 'function' ? (body as () => unknown)() : body;
