import { open } from 'node:fs/promises';

/** Several times the longest line. */
const BLOCK_BYTES = 4_000_000;
const LINE_BREAK = '\n'.charCodeAt(0);

/** A place in a file, in bytes. */
export interface Place {
  position: number;
  length: number;
}

/** Beyond this it is faster to look at every line than to search for each text. */
const MAX_SEARCHES = 20;

/** Returns the start of the next line with one of the texts, searching each part of the block only once. */
function searchIn(block: Buffer, texts: Buffer[]): (start: number) => number {
  if (texts.length > MAX_SEARCHES) return (start) => start;
  const found = texts.map(() => -1);
  return (start) => {
    texts.forEach((text, index) => {
      if (found[index]! >= start) return;
      const next = block.indexOf(text, start);
      found[index] = next < 0 ? Infinity : next;
    });
    const next = Math.min(...found);
    return next === Infinity ? block.length : block.lastIndexOf(LINE_BREAK, next) + 1;
  };
}

/**
 * `visit` gets every line that contains one of the texts, and perhaps others, with its bytes as Latin-1. A line without
 * its end may still be being written.
 */
export async function forEachLine(
  path: string,
  texts: string[],
  visit: (line: string, place: Place) => void,
): Promise<void> {
  const searched = texts.map((text) => Buffer.from(text, 'latin1'));
  const file = await open(path);
  try {
    const block = Buffer.allocUnsafe(BLOCK_BYTES);
    let position = 0;
    let restBytes = 0;
    for (;;) {
      const { bytesRead } = await file.read(block, restBytes, BLOCK_BYTES - restBytes, position + restBytes);
      if (bytesRead === 0) return;
      const read = block.subarray(0, restBytes + bytesRead);
      const lines = read.subarray(0, read.lastIndexOf(LINE_BREAK) + 1);
      const nextLine = searchIn(lines, searched);
      for (let start = nextLine(0); start < lines.length;) {
        const end = lines.indexOf(LINE_BREAK, start);
        visit(lines.toString('latin1', start, end), { position: position + start, length: end - start });
        start = nextLine(end + 1);
      }
      position += lines.length;
      restBytes = read.length - lines.length;
      block.copyWithin(0, lines.length, read.length);
    }
  } finally {
    await file.close();
  }
}

/** Writes spaces over the places. A new file would lose what other processes append at the same moment. */
export async function blank(path: string, places: Place[]): Promise<void> {
  if (places.length === 0) return;
  const file = await open(path, 'r+');
  try {
    for (const { position, length } of places)
      await file.write(Buffer.alloc(length, ' '), 0, length, position);
  } finally {
    await file.close();
  }
}
