import { createReadStream } from 'node:fs';
import { open } from 'node:fs/promises';

import type { DatabaseContents } from './contents';

const CHUNK_BYTES = 1024 * 1024;
const LINE_END = 10;

const COMPLETE = '-- PostgreSQL database dump complete';
const SECTION = /^-- (?:Data for )?Name: (.+); Type: (.+); Schema: (.+); Owner: /;
const SETTING = /^SET (\w+) = /;
/** The settings at the top of a dump that every supported server knows. Newer client programs add others. */
const KNOWN_SETTINGS = [
  'statement_timeout',
  'lock_timeout',
  'idle_in_transaction_session_timeout',
  'client_encoding',
  'standard_conforming_strings',
  'check_function_bodies',
  'xmloption',
  'client_min_messages',
  'row_security',
];
/** Only newer versions of psql know these. They keep a dump from running other commands of psql. */
const RESTRICTION = /^\\(un)?restrict /;

interface Line {
  text: string;
  /** Its place in the file. */
  start: number;
}

/** A dump has the encoding of its database, and its places count bytes, so each byte is read as one character. */
async function readLines(file: string, onLine: (line: Line) => void): Promise<void> {
  let [start, rest] = [0, Buffer.alloc(0)];
  for await (const chunk of createReadStream(file, { highWaterMark: CHUNK_BYTES })) {
    rest = Buffer.concat([rest, chunk as Buffer]);
    let from = 0;
    for (let end = rest.indexOf(LINE_END); end >= 0; end = rest.indexOf(LINE_END, from)) {
      onLine({ text: rest.toString('latin1', from, end), start: start + from });
      from = end + 1;
    }
    start += from;
    rest = rest.subarray(from);
  }
}

type Range = [start: number, end: number];

async function blankOut(file: string, ranges: Range[]): Promise<void> {
  const spaces = Buffer.alloc(CHUNK_BYTES, ' ');
  const dump = await open(file, 'r+');
  try {
    for (const [start, end] of ranges)
      for (let place = start; place < end; place += CHUNK_BYTES)
        await dump.write(spaces, 0, Math.min(CHUNK_BYTES, end - place), place);
  } finally {
    await dump.close();
  }
}

/**
 * Returns what a dump holds, and blanks out what is not Orlenta's and would make its restore fail: extensions and other
 * objects that the database's host has added, and settings that only newer servers know.
 */
export async function cleanDump(file: string, { isRestrictable = true } = {}): Promise<DatabaseContents> {
  const contents: DatabaseContents = { accounts: 0, migrations: [] };
  const foreign: Range[] = [];
  const defined = new Set<string>();
  let foreignSince: number | undefined;
  let copied: string | undefined;
  let [isInPreamble, isComplete] = [true, false];

  /** The data of an extension's tables come without the tables. */
  function isOurs([, name, type, schema]: RegExpExecArray): boolean {
    if (schema !== 'public' || type === 'PUBLICATION TABLE') return false;
    if (type === 'TABLE' || type === 'SEQUENCE') defined.add(name!);
    return !['TABLE DATA', 'SEQUENCE SET'].includes(type!) || defined.has(name!);
  }

  /** The line end before the next section stays, so that the file can be read again. */
  function endForeign(place: number): void {
    if (foreignSince !== undefined) foreign.push([foreignSince, place - 1]);
    foreignSince = undefined;
  }

  await readLines(file, ({ text, start }) => {
    if (copied !== undefined) {
      if (text === '\\.') copied = undefined;
      else if (copied === 'public.account') contents.accounts++;
      else if (copied === 'public.kysely_migration') contents.migrations.push(text.split('\t')[0]!);
      return;
    }
    const section = SECTION.exec(text);
    if (section || text === COMPLETE) {
      endForeign(start);
      isInPreamble = false;
      isComplete = !section;
      if (section && !isOurs(section)) foreignSince = start;
    }
    copied = /^COPY (\S+) .*FROM stdin;$/.exec(text)?.[1];
    const setting = isInPreamble && SETTING.exec(text)?.[1];
    if ((setting && !KNOWN_SETTINGS.includes(setting)) || (!isRestrictable && RESTRICTION.test(text)))
      foreign.push([start, start + text.length]);
  });
  if (!isComplete) throw new Error('the dump of the database is incomplete');
  await blankOut(file, foreign);
  return contents;
}
