import { rim } from './kit/areas';
import { beaverHead } from './parts/beaverHead';
import { colors } from './parts/colors';
import { box, corner, oval, smooth } from './kit/curves';
import { drawing, fill, group } from './kit/nodes';

const shoulders = smooth(corner(8, 121), [22, 104], [60, 97], [98, 104], corner(112, 121));
const scarf = smooth([26, 93], [60, 104], [94, 93], [100, 104], [60, 118], [20, 104]);

/** The mascot looks out of the app's icon. */
export const appIcon = drawing(
  120,
  120,
  fill('#21106F', box(0, 0, 120, 120)),
  fill('#34218C', oval(60, 62, 52)),
  fill(colors.furShade, shoulders),
  fill(colors.scarf, scarf),
  fill(
    colors.scarfShade,
    rim(scarf, 0, -4),
    smooth(corner(74, 106), corner(90, 102), corner(97, 121), corner(80, 121)),
  ),
  group({ move: [60, 58], scale: 0.84 }, beaverHead()),
);
