import { Channel } from './Channel';

const channel = new Channel('amplitude');

export const amplitude = {
  /** Our back end needs no key. */
  init(_apiKey: string): void {},
  logEvent: (name: string, properties: object) => channel.report(name, properties),
  setUserProperties: async (properties: object) => channel.report('set_user_properties', properties),
  setUserId(userId: string | null): void {
    channel.userId = userId;
  },
};
