import { EventEmitter } from 'node:events';
import { readFileSync } from 'node:fs';

import { trackedFetch } from '../../../../support/network';

const events = new EventEmitter().setMaxListeners(0);
let lastId = 0;

/** The native half of React Native's `XMLHttpRequest`, on Node's network. */
export default {
  async sendRequest(
    method: string,
    _trackingName: string,
    url: string,
    headers: Record<string, string>,
    body: string | { uri: string } | null,
    _responseType: string,
    _incrementalUpdates: boolean,
    _timeout: number,
    onStart: (id: number) => void,
  ) {
    const id = ++lastId;
    onStart(id);
    try {
      const content = typeof body === 'object' && body ? new Uint8Array(readFileSync(body.uri)) : body;
      const response = await trackedFetch(url, { method, headers, body: content });
      const text = await response.text();
      const responseHeaders = Object.fromEntries(response.headers);
      events.emit('didReceiveNetworkResponse', [id, response.status, responseHeaders, url]);
      events.emit('didReceiveNetworkData', [id, text]);
      events.emit('didCompleteNetworkResponse', [id, null, false]);
    } catch (error) {
      events.emit('didCompleteNetworkResponse', [id, String(error), false]);
    }
  },
  addListener(name: string, listener: (event: unknown) => void) {
    events.on(name, listener);
    return { remove: () => events.off(name, listener) };
  },
  abortRequest() {},
};
