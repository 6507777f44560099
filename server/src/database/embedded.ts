import fs from 'node:fs';

import { PGlite } from '@electric-sql/pglite';
import { NodeFS } from '@electric-sql/pglite/nodefs';

interface FileStream {
  nfd: number;
}

/** The part of the WebAssembly runtime that maps PostgreSQL's files to real ones. */
interface Runtime {
  NODEFS: {
    stream_ops: { fsync?: (stream: FileStream) => number };
    tryFSOperation(operation: () => void): void;
  };
}

function addFsync({ NODEFS }: Runtime): void {
  NODEFS.stream_ops.fsync = ({ nfd }) => {
    // Windows cannot sync folders, nor files that are open only for reading.
    if (process.platform !== 'win32') NODEFS.tryFSOperation(() => fs.fsyncSync(nfd));
    return 0;
  };
}

/** The library's own file system ignores `fsync`, so a power cut could damage the database. */
class SyncedFolder extends NodeFS {
  override async init(...parameters: Parameters<NodeFS['init']>) {
    const { emscriptenOpts } = await super.init(...parameters);
    const preRun = [...(emscriptenOpts.preRun ?? []), (runtime: unknown) => addFsync(runtime as Runtime)];
    return { emscriptenOpts: { ...emscriptenOpts, preRun } };
  }
}

/** `fdatasync`, the default method, never reaches the file system here. */
const FSYNC_SETTINGS = ['fsync=on', 'wal_sync_method=fsync'];
const WAL_SIZE_SETTINGS = ['min_wal_size=32MB', 'max_wal_size=64MB'];

/** Without a folder the database lives in memory. */
export function openEmbedded(folder: string | undefined): Promise<PGlite> {
  const settings = folder ? [...WAL_SIZE_SETTINGS, ...FSYNC_SETTINGS] : WAL_SIZE_SETTINGS;
  const defaults = PGlite.defaultStartParams.filter((parameter) => parameter !== '-F');
  return PGlite.create({
    fs: folder ? new SyncedFolder(folder) : undefined,
    startParams: [...defaults, ...settings.flatMap((setting) => ['-c', setting])],
  });
}
