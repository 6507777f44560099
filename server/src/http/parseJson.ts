import type { FastifyInstance } from 'fastify';

import { RequestError } from './RequestError';

/** Far deeper than any record of the app, and far from where recursion over a body overflows the stack. */
const MAX_DEPTH = 32;

function isTooDeep(json: string): boolean {
  let depth = 0;
  let isInText = false;
  for (let index = 0; index < json.length && depth <= MAX_DEPTH; index++) {
    const character = json[index];
    if (character === '\\') index++;
    else if (character === '"') isInText = !isInText;
    else if (isInText) continue;
    else if (character === '[' || character === '{') depth++;
    else if (character === ']' || character === '}') depth--;
  }
  return depth > MAX_DEPTH;
}

export function parseJson(app: FastifyInstance): void {
  const parse = app.getDefaultJsonParser('error', 'error');
  app.addContentTypeParser<string>('application/json', { parseAs: 'string' }, (request, body, done) => {
    // Some clients send a JSON content type with an empty body, for example with DELETE.
    if (body === '') done(null);
    else if (isTooDeep(body)) done(new RequestError('NOT_VALID'));
    else void parse(request, body, done);
  });
}
