import { once } from 'node:events';
import { createServer } from 'node:http';
import { type AddressInfo } from 'node:net';
import { networkInterfaces } from 'node:os';

import { expect, it, onTestFinished } from 'vitest';

import { isRunning } from './isRunning';

const hasIPv6 = Object.values(networkInterfaces()).some((addresses) =>
  addresses?.some(({ address }) => address === '::1'),
);

it.each(['localhost', '0.0.0.0', ...(hasIPv6 ? ['::', '::1'] : [])])(
  'finds an Orlenta that listens at %s',
  async (host) => {
    const server = createServer((_request, response) => response.end('{ "status": "ok" }')).listen(0, host);
    onTestFinished(() => void server.close());
    await once(server, 'listening');
    expect(await isRunning({ host, port: (server.address() as AddressInfo).port })).toBe(true);
  },
);
