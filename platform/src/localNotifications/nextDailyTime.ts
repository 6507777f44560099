/** The first delivery of a daily repeat after `after`. It keeps its time of day across daylight saving changes. */
export function nextDailyTime(first: Date, after: Date): Date {
  if (first > after) return first;
  const onDay = (offset: number) =>
    new Date(
      after.getFullYear(),
      after.getMonth(),
      after.getDate() + offset,
      first.getHours(),
      first.getMinutes(),
    );
  return onDay(0) > after ? onDay(0) : onDay(1);
}
