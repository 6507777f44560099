import { dayOf } from '@orlenta/contract';
import { LumetraPubSub, PersonChangedPubSubData } from '@orlenta/lumetra';
import { getTimeZone, onAppStateChange } from '@orlenta/platform';

import { ResetHabitsAndPersonalDataPubSubData } from '#/messages';
import { selectDay } from '#/services/habits/selectDay';
import { useCalendarDayStore, useDateSelectionFromWeeklyCalendarStore, WEEK_STRIP_DAYS } from '#/stores';

/** Kept as a day, because after a change of time zone the stored timestamp can fall on an adjacent one. */
let selectedDay = dayOf(useDateSelectionFromWeeklyCalendarStore.getState().selectedDate);
useDateSelectionFromWeeklyCalendarStore.subscribe(({ selectedDate }) => (selectedDay = dayOf(selectedDate)));

/** Moves the selection to the new day if today was selected; another day stays while the week strip offers it. */
export function showNewDay(now = new Date()): void {
  const today = dayOf(now);
  useCalendarDayStore.setState({ today, timeZone: getTimeZone() });
  const { selectedDate, isToday } = useDateSelectionFromWeeklyCalendarStore.getState();
  const staysSelected = !isToday && WEEK_STRIP_DAYS.includes(selectedDay - today);
  const day = staysSelected ? selectedDay : today;
  // After a journey the timestamp may lie on the right day already, but the screens still show the other one.
  const isUnchanged = day === selectedDay && day === dayOf(selectedDate);
  if (!isUnchanged || isToday !== (day === today)) selectDay(day, now);
}

const startOfTomorrow = (now: Date): Date => new Date(now.getFullYear(), now.getMonth(), now.getDate() + 1);

/** A timer stops while a computer sleeps, and a tab that stayed visible gets no event when it wakes. */
const MAX_WAIT_MS = 60_000;

let midnightTimer: ReturnType<typeof setTimeout> | undefined;

function waitForMidnight(): void {
  const now = new Date();
  clearTimeout(midnightTimer);
  const untilMidnightMs = startOfTomorrow(now).getTime() - now.getTime();
  midnightTimer = setTimeout(refreshDay, Math.min(untilMidnightMs, MAX_WAIT_MS));
}

// Timers are suspended while the device sleeps, so this also runs on return to the foreground.
function refreshDay(): void {
  showNewDay();
  waitForMidnight();
}

function selectToday(): void {
  selectDay(dayOf(new Date()));
  refreshDay();
}

let isFollowing = false;

/**
 * Begins on today, and keeps the selected day on the calendar's today for as long as the app runs. Called for every
 * window: Android may have loaded the code days before, for a reminder or an earlier window.
 */
export function followCalendarDay(): void {
  selectToday();
  if (isFollowing) return;
  isFollowing = true;
  onAppStateChange((state) => state === 'active' && refreshDay());
  // The next person must not add habits to the day that this one has picked.
  LumetraPubSub.subscribe(PersonChangedPubSubData.token, selectToday);
  LumetraPubSub.subscribe(ResetHabitsAndPersonalDataPubSubData.token, selectToday);
}
