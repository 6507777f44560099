const twoDigits = (value: number) => String(value).padStart(2, '0');

/** Conversions between units of time. Fractions are kept. */
export const TimeUnitConverter = {
  hoursToMilliseconds: (hours: number) => hours * 3_600_000,
  secondsToHours: (seconds: number) => seconds / 3600,
  millisecondsToHours: (milliseconds: number) => milliseconds / 3_600_000,
  hoursToDays: (hours: number) => hours / 24,
  millisecondsToSeconds: (milliseconds: number) => milliseconds / 1000,

  /** That time of day today, by the clock: 08:30 stays 08:30 on a day when the clocks change. */
  secondsToDate(seconds: number): Date {
    const date = new Date();
    date.setHours(0, 0, 0, seconds * 1000);
    return date;
  },

  secondsToTimeObject: (seconds: number) => ({
    hours: Math.floor(seconds / 3600),
    minutes: Math.floor((seconds % 3600) / 60),
    seconds: seconds % 60,
  }),

  /** @example secondsToReadableTime(3725) // '01:02:05' */
  secondsToReadableTime(total: number): string {
    const { hours, minutes, seconds } = TimeUnitConverter.secondsToTimeObject(total);
    return [hours, minutes, seconds].map(twoDigits).join(':');
  },
};
