import { beaver } from '../kit/beaver';
import { drawing, group } from '../kit/nodes';

export const drawings = {
  beaverWaving: drawing(
    300,
    330,
    group({ move: [130, 16] }, beaver({ right: { hand: [92, 60], bend: -14, behind: true } })),
  ),
};
