import type { CalendarDay, LogEntry } from '@orlenta/contract';
import { LumetraPubSub, LumetraPubSubToken } from '@orlenta/lumetra';

import { REFLECTION_CHANGE_TOPICS } from '#/messages';

let last: { day: CalendarDay; logs: LogEntry[] } | undefined;

/** Keeps what Today has just loaded, so that the add menu and the wizard need not open with a skeleton. */
export const rememberReflection = (day: CalendarDay, logs: LogEntry[]): void => void (last = { day, logs });

/** Undefined once the reflection may have changed. */
export const lastReflectionOn = (day: CalendarDay): LogEntry[] | undefined =>
  last?.day === day ? last.logs : undefined;

const forget = () => (last = undefined);
[...REFLECTION_CHANGE_TOPICS, LumetraPubSubToken.PERSON_CHANGED].forEach((topic) =>
  LumetraPubSub.subscribe(topic, forget),
);
