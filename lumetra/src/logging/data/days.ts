import dayjs from 'dayjs';

export const startOfDay = (date: Date) => dayjs(date).startOf('day').toDate();

const lastSecondOfDay = (date: Date) => dayjs(date).endOf('day').millisecond(0).toDate();

/** The first and the last whole second of the local day, as the period API takes them. */
export const dayWindow = (date: Date) => ({
  startDate: startOfDay(date).toISOString(),
  endDate: lastSecondOfDay(date).toISOString(),
});

export function dayPath(date: Date): string {
  const { startDate, endDate } = dayWindow(date);
  return `${startDate}/${endDate}`;
}

export const isToday = (date: Date) => dayjs().isSame(date, 'day');

/** The time that a log of this day is saved with. */
export const saveInstant = (date: Date) => (isToday(date) ? new Date() : lastSecondOfDay(date));
