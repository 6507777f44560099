import type { LogEntry } from '@orlenta/contract';
import { scaleWidth } from '@orlenta/lumetra';

import type { JournalDay, JournalHabitItem } from '#/services/journal/queries';
import { LoggingType, type MoodType } from '#/services/journal/reflection';

import { readReflection } from '../reflection/moodLogData';
import type { ReflectionTag } from '../reflection/ReflectionTag';

export const JOURNAL_GRID_ITEM_SMALL_WIDTH = scaleWidth(132);
export const JOURNAL_GRID_ITEM_LARGE_WIDTH = scaleWidth(276);
export const JOURNAL_GRID_ITEM_SMALL_HEIGHT = scaleWidth(110);
export const JOURNAL_GRID_ITEM_LARGE_HEIGHT = scaleWidth(232);

const GAP = scaleWidth(12);
const SIDE_INSET = scaleWidth(24);

const SMALL = { width: JOURNAL_GRID_ITEM_SMALL_WIDTH, height: JOURNAL_GRID_ITEM_SMALL_HEIGHT };
const TALL = { width: JOURNAL_GRID_ITEM_SMALL_WIDTH, height: JOURNAL_GRID_ITEM_LARGE_HEIGHT };
const FLAT = { width: JOURNAL_GRID_ITEM_LARGE_WIDTH, height: JOURNAL_GRID_ITEM_SMALL_HEIGHT };
const LARGE = { width: JOURNAL_GRID_ITEM_LARGE_WIDTH, height: JOURNAL_GRID_ITEM_LARGE_HEIGHT };
export const SLOT_SIZES = { SMALL, TALL, FLAT, LARGE };

type Size = typeof SMALL;

const TALL_SLOT = 2;

/** The size of a habit's card from its slot and the number of habits in its group of at most seven. */
export const getStyleFromIndex = (cardIndex: number, groupLength: number): Size | undefined =>
  [SMALL, SMALL, TALL, FLAT, groupLength === 5 ? FLAT : SMALL, SMALL, TALL][cardIndex];

export type GridCard =
  | { type: LoggingType.Mood; mood?: MoodType }
  | {
      type: LoggingType.Feeling | LoggingType.FeelingInfluencer;
      mood?: MoodType;
      tags: ReflectionTag[];
      isWide: boolean;
    }
  | { type: LoggingType.Note; note: string }
  | { type: 'habit'; item: JournalHabitItem; cardIndex: number; groupLength: number };

/** `start` and `top` are measured from the corner of the strip. */
export interface GridCell extends Size {
  card: GridCard;
  start: number;
  top: number;
}

/** Nothing without a mood entry. An entry with nothing to show gets no card. */
function reflectionCards(logs: LogEntry[]): [GridCard, Size][] {
  if (!logs.some(({ type }) => type === LoggingType.Mood)) return [];
  const { mood, feelings = [], influencedFeelings = [], note } = readReflection(logs);
  const isWide = feelings.length === 0 || influencedFeelings.length === 0;
  const cards: [GridCard, Size][] = [[{ type: LoggingType.Mood, mood }, TALL]];
  const tagEntries = [
    [LoggingType.Feeling, feelings],
    [LoggingType.FeelingInfluencer, influencedFeelings],
  ] as const;
  for (const [type, tags] of tagEntries) {
    if (tags.length > 0) cards.push([{ type, mood, tags, isWide }, isWide ? LARGE : FLAT]);
  }
  if (note) cards.push([{ type: LoggingType.Note, note }, LARGE]);
  return cards;
}

const habitCards = (group: JournalHabitItem[], hasReflection: boolean) =>
  group.map((item, index): [GridCard, Size] => {
    const groupLength = group.length;
    const cardIndex = groupLength === 1 && hasReflection ? TALL_SLOT : index;
    return [
      { type: 'habit', item, cardIndex, groupLength },
      getStyleFromIndex(cardIndex, groupLength) ?? SMALL,
    ];
  });

export const gridHeightOf = ({ loggingItems, completedItemCount }: JournalDay): number =>
  (loggingItems.length > 0 || completedItemCount > 1 ? TALL : SMALL).height;

/** Places a day's cards in a strip of two rows: the reflection first, then the habits. */
export function layOutDay({ loggingItems, completedHabitItems }: JournalDay): {
  cells: GridCell[];
  width: number;
} {
  const cards = [
    ...loggingItems.flatMap(reflectionCards),
    ...completedHabitItems.flatMap((group) => habitCards(group, loggingItems.length > 0)),
  ];
  let [upperEnd, lowerEnd] = [SIDE_INSET, SIDE_INSET];

  const cells = cards.map(([card, size]): GridCell => {
    const isTall = size.height === TALL.height;
    // By half a card, since scaled lengths do not add up exactly.
    const isBelow = !isTall && upperEnd - lowerEnd > SMALL.width / 2;
    const start = isBelow ? lowerEnd : Math.max(upperEnd, lowerEnd);
    const end = start + size.width + GAP;
    lowerEnd = isBelow || isTall ? end : start;
    if (!isBelow) upperEnd = end;
    return { card, ...size, start, top: isBelow ? TALL.height - SMALL.height : 0 };
  });
  return { cells, width: Math.max(upperEnd, lowerEnd) - GAP + SIDE_INSET };
}
