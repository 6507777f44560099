import { Channel } from './Channel';

const channel = new Channel('facebook');

export const facebookAppEvents = {
  logEvent: (name: string, parameters: Record<string, string>) => channel.report(name, parameters),
  /** Resolves to whether tracking is on afterwards. Our back end has no setting that could refuse. */
  setAdvertiserTrackingEnabled: async (isEnabled: boolean) => isEnabled,
};
