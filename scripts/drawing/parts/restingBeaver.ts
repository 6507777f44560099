import { rim } from '../kit/areas';
import { beaverTail } from './beaver';
import { beaverHead, type HeadOptions } from './beaverHead';
import { colors } from './colors';
import { oval, smooth } from '../kit/curves';
import { fill, group, type Motion, type Node } from '../kit/nodes';

const back = smooth([-30, 150], [-36, 96], [4, 46], [70, 30], [128, 64], [142, 118], [124, 148], [50, 154]);

/** The mascot on its belly, its head on its paws: 220 wide, from x = -70, standing on y = 154. */
export function restingBeaver({
  motion = {},
  ...head
}: HeadOptions & { motion?: Partial<Record<'head' | 'back', Motion>> } = {}): Node {
  return group(
    {},
    group({ move: [120, 118], rotate: -98 }, beaverTail()),
    group(
      { motion: motion.back, around: [50, 154] },
      fill(colors.fur, back),
      fill(colors.furLight, rim(back, 5, 8)),
      fill(colors.furShade, rim(back, -6, -7)),
    ),
    fill(colors.furShade, oval(104, 146, 30, 12)),
    fill(colors.scarfShade, oval(14, 112, 58, 38, 12)),
    fill(colors.scarf, oval(11, 109, 57, 38, 12)),
    group(
      { motion: motion.head, around: [0, 150] },
      group({ move: [0, 92], scale: 1.08, rotate: -4 }, beaverHead({ mood: 'asleep', ...head })),
    ),
    fill(colors.fur, oval(-36, 145, 26, 12), oval(36, 145, 26, 12)),
    fill(colors.furShade, oval(-18, 146, 16, 11), oval(18, 146, 16, 11)),
  );
}
