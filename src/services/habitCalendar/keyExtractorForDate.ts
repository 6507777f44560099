/** Names the local day of a date in the habit calendar store: "2025_2_5" is 5 March 2025. */
export const keyExtractorForDate = (date: Date): string =>
  [date.getFullYear(), date.getMonth(), date.getDate()].join('_');
