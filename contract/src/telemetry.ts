/** Key to text; a document is its JSON text. */
export type RemoteConfigValues = Record<string, string>;

export interface TelemetryEvent {
  /** The vendor that would receive it, such as "firebase". */
  channel?: string;
  /** The user id that is set on that channel. */
  userId?: string;
  name: string;
  parameters?: Record<string, string | number | boolean | null>;
  date: string;
}

export interface CrashReport {
  tag: string;
  message: string;
  stack?: string;
  context: { label: string; data?: string }[];
  date: string;
}

export interface TelemetryBatch {
  deviceId: string;
  events: TelemetryEvent[];
  crashReports: CrashReport[];
}
