import { openTextStore } from '../storage';
import { telemetryOutbox } from '../telemetry';

export type EventParameters = Record<
  string,
  string | number | boolean | readonly string[] | null | undefined
>;

const DISABLED_KEY = 'telemetry_channels_disabled';

/** Turns all channels on or off. The choice is stored, so it also holds for the first moments of the next start. */
export function setChannelsEnabled(isEnabled: boolean): void {
  try {
    if (isEnabled) openTextStore().removeItem(DISABLED_KEY);
    else openTextStore().setItem(DISABLED_KEY, 'true');
  } catch {
    // The storage service reports a store that cannot be opened.
  }
}

/** The back end takes flat parameters only: `{ a: { b: 1 }, c: ['x'] }` becomes `{ 'a.b': 1, 'c.0': 'x' }`. */
const flatten = (record: object, prefix = ''): [string, unknown][] =>
  Object.entries(record).flatMap(([name, value]: [string, unknown]) =>
    typeof value === 'object' && value !== null
      ? flatten(value, `${prefix}${name}.`)
      : [[prefix + name, value]],
  );

/** Sends what a vendor's SDK would receive to our own back end, under the vendor's name. */
export class Channel {
  /** Sent with every report. */
  userId: string | null = null;

  constructor(private readonly name: string) {}

  /** Never throws. */
  report(name: string, parameters: object = {}): void {
    try {
      if (openTextStore().getItem(DISABLED_KEY)) return;
      telemetryOutbox().add('event', {
        channel: this.name,
        userId: this.userId ?? undefined,
        name,
        parameters: Object.fromEntries(flatten(parameters)),
      });
    } catch {
      // A lost report must not break the action that caused it.
    }
  }
}
