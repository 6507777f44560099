import fs from 'node:fs';

import { type Extension, PGlite } from '@electric-sql/pglite';
import { NodeFS } from '@electric-sql/pglite/nodefs';

import { explainUnopened } from './explainUnopened';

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

interface RuntimeImports {
  env: { _setitimer_js: (timer: number, delayMs: number) => number };
}

const MAX_TIMER_DELAY_MS = 10_000;

/**
 * PostgreSQL's timers follow the wall clock. When that is set back by more than 24 days, the delay overflows
 * `setTimeout`, which then fires every millisecond. A timer that fires early is simply set again, so a cap is safe.
 */
const cappedTimers: Extension = {
  name: 'capped timers',
  setup: async (_database, options) => ({
    emscriptenOpts: {
      ...options,
      instantiateWasm(imports: RuntimeImports, onInstance: unknown) {
        const setTimer = imports.env._setitimer_js;
        imports.env._setitimer_js = (timer, delayMs) =>
          setTimer(timer, Math.min(delayMs, MAX_TIMER_DELAY_MS));
        return options.instantiateWasm(imports, onInstance);
      },
    },
  }),
};

/** `fdatasync`, the default method, never reaches the file system here. */
const FSYNC_SETTINGS = ['fsync=on', 'wal_sync_method=fsync'];
const WAL_SIZE_SETTINGS = ['min_wal_size=32MB', 'max_wal_size=64MB'];

/** Without a folder the database lives in memory. */
export async function openEmbedded(folder: string | undefined): Promise<PGlite> {
  const settings = folder ? [...WAL_SIZE_SETTINGS, ...FSYNC_SETTINGS] : WAL_SIZE_SETTINGS;
  const defaults = PGlite.defaultStartParams.filter((parameter) => parameter !== '-F');
  // The library opens no folder behind a link.
  const place = folder && fs.existsSync(folder) ? fs.realpathSync(folder) : folder;
  try {
    return await PGlite.create({
      fs: place ? new SyncedFolder(place) : undefined,
      extensions: { cappedTimers },
      startParams: [...defaults, ...settings.flatMap((setting) => ['-c', setting])],
    });
  } catch (error) {
    throw folder ? await explainUnopened(folder, error) : error;
  }
}
