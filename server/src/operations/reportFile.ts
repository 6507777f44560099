import { writeSync } from 'node:fs';
import { open } from 'node:fs/promises';
import { setTimeout } from 'node:timers/promises';

import { mapInSlices } from '../limits/inSlices';

/** Several times the longest line. */
const BLOCK_BYTES = 4_000_000;
const LINE_BREAK = '\n'.charCodeAt(0);

/** Beyond this it is faster to look at every line than to search for each text. */
const MAX_SEARCHES = 20;

/** Returns the start of the next line with one of the texts, searching each part of the block only once. */
function searchIn(block: Buffer, texts: string[]): (start: number) => number {
  if (texts.length > MAX_SEARCHES) return (start) => start;
  const found = texts.map(() => -1);
  return (start) => {
    texts.forEach((text, index) => {
      if (found[index]! >= start) return;
      const next = block.indexOf(text, start, 'latin1');
      found[index] = next < 0 ? Infinity : next;
    });
    const next = Math.min(...found);
    return next === Infinity ? block.length : block.lastIndexOf(LINE_BREAK, next) + 1;
  };
}

/** The erasure can take minutes, and nobody waits for it. So half of the time is for requests. */
const pause = () => setTimeout(10);

/** One line, or several that follow each other. */
interface Lines {
  start: number;
  end: number;
}

/** The lines of a block that contain one of the texts, and perhaps others. */
function* linesWith(texts: string[], block: Buffer): Generator<Lines> {
  const nextLine = searchIn(block, texts);
  for (let start = nextLine(0); start < block.length;) {
    const end = block.indexOf(LINE_BREAK, start);
    yield { start, end };
    start = nextLine(end + 1);
  }
}

/**
 * Overwrites with spaces the lines for which `isErased` is true: a new file would lose what other processes append at the
 * same moment. `isErased` gets every line that contains one of the texts, and perhaps others, with its bytes as Latin-1. A
 * line without its end may still be being written.
 */
export async function eraseLines(
  path: string,
  texts: string[],
  isErased: (line: string) => boolean,
  signal?: AbortSignal,
): Promise<void> {
  const file = await open(path, 'r+');
  try {
    const block = Buffer.allocUnsafe(BLOCK_BYTES);
    let position = 0;
    let restBytes = 0;
    for (;;) {
      await pause();
      signal?.throwIfAborted();
      const { bytesRead } = await file.read(block, restBytes, BLOCK_BYTES - restBytes, position + restBytes);
      if (bytesRead === 0) return;
      const read = block.subarray(0, restBytes + bytesRead);
      if (read.length === BLOCK_BYTES && !read.includes(LINE_BREAK)) {
        // No report is that long, but a power cut can leave megabytes of zeros between them.
        position += BLOCK_BYTES;
        restBytes = 0;
        continue;
      }
      const lines = read.subarray(0, read.lastIndexOf(LINE_BREAK) + 1);
      const erased: Lines[] = [];
      const erase = (line: Lines) => {
        if (!isErased(lines.toString('latin1', line.start, line.end))) return;
        lines.fill(' ', line.start, line.end);
        const last = erased.at(-1);
        if (last?.end === line.start - 1) last.end = line.end;
        else erased.push(line);
      };
      await mapInSlices(linesWith(texts, lines), erase, pause);
      // There can be millions, and a write through Node's worker threads takes many times as long.
      const write = ({ start, end }: Lines) =>
        writeSync(file.fd, lines, start, end - start, position + start);
      await mapInSlices(erased, write, pause);
      position += lines.length;
      restBytes = read.length - lines.length;
      block.copyWithin(0, lines.length, read.length);
    }
  } finally {
    await file.close();
  }
}
