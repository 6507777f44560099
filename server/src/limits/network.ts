import { isIPv6 } from 'node:net';

import type { FastifyRequest } from 'fastify';

/** The server and the caller's address, which is all that limits need of a request. */
export type Caller = Pick<FastifyRequest, 'server' | 'callerIp'>;

const withoutMapping = (ip: string) => ip.replace(/^::ffff:(?=\d+\.)/i, '');

export const isLoopback = (ip: string) => ip === '::1' || withoutMapping(ip).startsWith('127.');

/**
 * The key under which a caller is counted. An IPv6 network of 48 bits is free for anybody, so it counts as one, like an
 * IPv4 address that many homes share.
 */
export function networkOf(ip: string): string {
  const address = withoutMapping(ip);
  if (!isIPv6(address)) return address;
  const [head = [], tail = []] = address.split('::').map((part) => part.split(':').filter(Boolean));
  const groups = [...head, ...Array<string>(8 - head.length - tail.length).fill('0'), ...tail];
  return groups
    .slice(0, 3)
    .map((group) => parseInt(group, 16))
    .join(':');
}
