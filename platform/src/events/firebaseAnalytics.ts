import { Channel, type EventParameters } from './Channel';

const channel = new Channel('firebase');
const defaultParameters: EventParameters = {};

function logEvent(name: string, parameters?: EventParameters): void {
  channel.report(name, { ...defaultParameters, ...parameters });
}

export const firebaseAnalytics = {
  logEvent,
  logScreenView: (screen: { screen_class: string; screen_name: string }) => logEvent('screen_view', screen),
  setUserProperties: async (properties: object) => channel.report('set_user_properties', properties),

  setUserId(userId: string | null): void {
    channel.userId = userId;
  },

  /** Adds to the parameters that every event carries. Null removes one. */
  setDefaultEventParameters(parameters: Record<string, string | null>): void {
    for (const [name, value] of Object.entries(parameters)) defaultParameters[name] = value ?? undefined;
  },
};
