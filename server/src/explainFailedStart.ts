import { isIP } from 'node:net';

import { DatabaseUnavailable } from './database/connections';
import type { ServerOptions } from './index';
import { isRunning } from './isRunning';

const UNTRUSTED_CERTIFICATE = /self-signed certificate|unable to (verify|get)/;
const NO_PERMISSION = '42501';

interface SystemError extends NodeJS.ErrnoException {
  /** Where it should have listened. */
  address?: string;
}

/** One line that names the setting to change. Without settings, one of them could not be read. */
export async function explainFailedStart(error: Error, settings?: ServerOptions): Promise<string> {
  const { code, message, syscall, path, address = '' } = error as SystemError;
  if (!settings) return `Orlenta could not start: ${message}`;
  const { host, port, dataDir } = settings;
  if (code === 'EADDRINUSE' && (await isRunning(settings)))
    return `Orlenta is running on port ${port} already. Restart it to run a changed back end. A second one needs another port, for example PORT=${port + 1}.`;
  if (code === 'EADDRINUSE')
    return `Port ${port} is taken. Choose another one, for example PORT=${port + 1}.`;
  if (code === 'EACCES' && syscall === 'listen')
    return `Port ${port} needs more rights than this user has. Choose one above 1023.`;
  // The lock of the data folder listens too, but at a path.
  if ((syscall === 'listen' && isIP(address)) || syscall === 'getaddrinfo')
    return `HOST must be an address of this machine, not "${host}".`;
  if (path === dataDir) return `Orlenta could not start: this user cannot use DATA_DIR (${message}).`;
  if (error instanceof DatabaseUnavailable && UNTRUSTED_CERTIFICATE.test(message))
    return `Orlenta could not start: ${message}. Add ?sslmode=verify-full&sslrootcert=FILE to DATABASE_URL, with the file of the certificate that has signed it.`;
  if (code === NO_PERMISSION)
    return `Orlenta could not start: ${message}. The user in DATABASE_URL must own the database: as PostgreSQL's administrator, run "alter database NAME owner to USER".`;
  if (error instanceof DatabaseUnavailable) return `Orlenta could not start, see DATABASE_URL: ${message}`;
  return `Orlenta could not start: ${message}`;
}
