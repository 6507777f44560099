export interface HabitColors {
  index: number;
  /** Fills the habit's card. */
  primaryColor: string;
  /** The light shade of it, behind a habit that is done. */
  secondaryColor: string;
}

/** Hex strings instead of theme keys, because habits store and compare these values. */
const PAIRS = [
  ['#FF4B4B', '#FFC9C9'],
  ['#FF9600', '#FFDFB2'],
  ['#FFC800', '#FFEEB2'],
  ['#58CC02', '#CCEFB3'],
  ['#1CB0F6', '#BAE7FC'],
  ['#FC9ACF', '#FEE1F1'],
  ['#CE82FF', '#F0D9FF'],
] as const;

const COLORS: readonly HabitColors[] = PAIRS.map(([primaryColor, secondaryColor], index) => ({
  index,
  primaryColor,
  secondaryColor,
}));

export const DEFAULT_HABIT_COLOR = '#58CC02';

export const getColorData = () => COLORS;

/** Position of a primary colour; throws for every other text. */
export function getIndexFromColor(color: string): number {
  const colors = COLORS.find(({ primaryColor }) => primaryColor === color);
  if (!colors) throw new Error(`No habit has the color ${color}`);
  return colors.index;
}

export const getSecondaryColor = (primaryColor: string): string =>
  COLORS.find((colors) => colors.primaryColor === primaryColor)?.secondaryColor ?? primaryColor;
