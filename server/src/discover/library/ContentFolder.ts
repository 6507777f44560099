import { existsSync, readdirSync, readFileSync } from 'node:fs';
import { join } from 'node:path';

import type { Static, TSchema } from 'typebox';
import Value from 'typebox/value';
import { parse } from 'yaml';

const FRONT_MATTER = /^---\r?\n(.*?)\r?\n---\r?\n(.*)$/s;

export class ContentError extends Error {
  constructor(file: string, problem: string) {
    super(`${file}: ${problem}`);
  }
}

function parseChecked<Schema extends TSchema>(file: string, text: string, schema: Schema): Static<Schema> {
  let value: unknown;
  try {
    value = parse(text);
  } catch (error) {
    throw new ContentError(file, (error as Error).message);
  }
  const [first] = Value.Errors(schema, value);
  if (first) throw new ContentError(file, `${first.instancePath || 'the file'} ${first.message}`);
  return value as Static<Schema>;
}

/** Hidden files, and the copies that editors write beside a file, such as `de.md~` and `#de.md#`. */
const IGNORED = /^[.#]|~$/;

/** Reads the files of the library. Every error names the file that is wrong. */
export class ContentFolder {
  constructor(private readonly root: string) {}

  list(folder: string): string[] {
    const path = join(this.root, folder);
    return existsSync(path) ? readdirSync(path).filter((name) => !IGNORED.test(name)) : [];
  }

  bytes(file: string): Buffer {
    const path = join(this.root, file);
    if (!existsSync(path)) throw new ContentError(file, 'is missing');
    return readFileSync(path);
  }

  yaml<Schema extends TSchema>(file: string, schema: Schema): Static<Schema> {
    return parseChecked(file, this.bytes(file).toString(), schema);
  }

  markdown<Schema extends TSchema>(file: string, schema: Schema): { head: Static<Schema>; body: string } {
    const [, head, body = ''] = FRONT_MATTER.exec(this.bytes(file).toString()) ?? [];
    if (!head) throw new ContentError(file, 'must begin with front matter between two lines of "---"');
    return { head: parseChecked(file, head, schema), body };
  }
}
