import { isIPv6 } from 'node:net';

/** Whether a server with this HOST also answers in the network. */
export const listensEverywhere = (host: string) => host === '0.0.0.0' || host === '::';

/** Where this machine reaches a server that listens there. */
export function localAddress(host: string, port: number): string {
  if (listensEverywhere(host)) return `http://localhost:${port}`;
  return `http://${isIPv6(host) ? `[${host}]` : host}:${port}`;
}
