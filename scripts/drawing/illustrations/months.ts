import { box } from '../kit/curves';
import { clipped, fill } from '../kit/nodes';

const GROUNDS = {
  January: '#A4DFFB',
  February: '#FEEBF5',
  March: '#A4DFFB',
  April: '#BCEB9A',
  May: '#DEF5CC',
  June: '#A4DFFB',
  July: '#FFEDED',
  August: '#5FC9F6',
  September: '#FFDE66',
  October: '#FFB64D',
  November: '#C1C9D4',
  December: '#D89BFF',
};

export const drawings = Object.fromEntries(
  Object.entries(GROUNDS).flatMap(([month, color]) => [
    [`months/${month}`, clipped(375, 72, fill(color, box(0, 0, 375, 72)))],
    [
      `monthBackgrounds/${month}Background`,
      clipped(375, 244, fill(month === 'April' ? '#D4F8BB' : color, box(0, 0, 375, 244))),
    ],
  ]),
);
