import { telemetryOutbox } from '../telemetry';

export type EventParameters = Record<string, string | number | boolean | null | undefined>;

/** What people do in the app, counted by our own back end. */
export const events = {
  logEvent(name: string, parameters: EventParameters = {}): void {
    telemetryOutbox().add('event', { name, parameters });
  },
};
