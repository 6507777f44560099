import { scaleWidth } from '@orlenta/lumetra';

const MAX_SELECTED_TAGS = 3;
const MAX_ROW_WIDTH = scaleWidth(327) - scaleWidth(24);

/** An estimate from the length of the text; nothing is measured. */
export const calculateItemWidth = (text: string): number => scaleWidth(78) + 5 * text.length;

/** Fills pages of two rows. A tag takes the first row in which it fits, so a short one can pass a longer one. */
export function tagPages<Tag>(tags: readonly Tag[], textOf: (tag: Tag) => string): Tag[][] {
  const pages: { width: number; tags: Tag[] }[][] = [];
  for (const tag of tags) {
    const width = calculateItemWidth(textOf(tag));
    const row = pages.at(-1)?.find((row) => row.width + width <= MAX_ROW_WIDTH);
    if (row) {
      row.width += width;
      row.tags.push(tag);
    } else {
      pages.push([
        { width, tags: [tag] },
        { width: 0, tags: [] },
      ]);
    }
  }
  return pages.map((rows) => rows.flatMap((row) => row.tags));
}

/** Keeps the order of picking. A tag beyond the limit is not taken. */
export function toggleTagSelection(selected: readonly string[], id: string): readonly string[] {
  if (selected.includes(id)) return selected.filter((other) => other !== id);
  return selected.length < MAX_SELECTED_TAGS ? [...selected, id] : selected;
}
