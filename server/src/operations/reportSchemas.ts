import Type from 'typebox';

import { filledText, Instant } from '../http/fields';

const MAX_ENTRIES = 500;

/** Long texts are truncated when they are stored: the app would only resend a rejected batch. */
const event = Type.Object({
  channel: Type.Optional(Type.String()),
  userId: Type.Optional(Type.String()),
  name: Type.String(),
  parameters: Type.Optional(
    Type.Record(Type.String(), Type.Union([Type.String(), Type.Number(), Type.Boolean(), Type.Null()])),
  ),
  date: Instant,
});
const crashReport = Type.Object({
  tag: Type.String(),
  message: Type.String(),
  stack: Type.Optional(Type.String()),
  context: Type.Array(Type.Object({ label: Type.String(), data: Type.Optional(Type.String()) })),
  date: Instant,
});
export const Batch = Type.Object({
  deviceId: filledText(100),
  events: Type.Array(event, { maxItems: MAX_ENTRIES }),
  crashReports: Type.Array(crashReport, { maxItems: MAX_ENTRIES }),
});

/** One line of a daily telemetry file. */
export const StoredEntry = Type.Union([
  Type.Object({ ...event.properties, kind: Type.Literal('event'), deviceId: Type.String() }),
  Type.Object({ ...crashReport.properties, kind: Type.Literal('crashReport'), deviceId: Type.String() }),
]);
