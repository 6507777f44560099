import fs from 'node:fs';

import type { FastifyInstance, FastifyRequest } from 'fastify';

import { RequestError } from '../http/RequestError';

declare module 'fastify' {
  interface FastifyContextConfig {
    /** The change is small or frees space, so it is still made when other changes are refused. */
    worksOnFullDisk?: boolean;
  }
}

/** The embedded database's log may grow by this much before its space is used again. */
const MIN_FREE_BYTES = 64_000_000;
/** For deletions and for what keeps users signed in, so that they can go on reading. */
const MIN_FREE_BYTES_FOR_SMALL_CHANGES = 32_000_000;
const MEASURED_FOR_MS = 1000;

function freeBytesOf(folder: string): number {
  const { blocks, bavail, bsize } = fs.statfsSync(folder);
  // A file system without a size of its own, such as an unlimited one in memory, reports 0 for everything.
  return blocks === 0 ? Infinity : bavail * bsize;
}

export const isSmallChange = ({ method, routeOptions }: FastifyRequest) =>
  method === 'DELETE' || routeOptions.config.worksOnFullDisk === true;

/** Refuses changes while there is still space, because the embedded database stops for good without it. */
export function refuseOnFullDisk(app: FastifyInstance, folder: string): void {
  let freeBytes = Infinity;
  let measuredAt = -Infinity;
  let isReported = false;

  app.addHook('preHandler', async (request) => {
    const { method } = request;
    if (method === 'GET' || method === 'HEAD') return;
    if (performance.now() - measuredAt > MEASURED_FOR_MS) {
      freeBytes = freeBytesOf(folder);
      measuredAt = performance.now();
    }
    const isLow = freeBytes < MIN_FREE_BYTES;
    if (isLow && !isReported)
      console.error(
        `Changes are refused: the disk of ${folder} has only ${Math.floor(freeBytes / 1e6)} MB left.`,
      );
    isReported = isLow;
    if (freeBytes < (isSmallChange(request) ? MIN_FREE_BYTES_FOR_SMALL_CHANGES : MIN_FREE_BYTES))
      throw new RequestError('DISK_FULL');
  });
}
