import { rim } from './kit/areas';
import { beaverHead } from './parts/beaverHead';
import { colors } from './parts/colors';
import { box, corner, oval, smooth } from './kit/curves';
import { drawing, fill, group } from './kit/nodes';

// Body and scarf go on below the icon's edge: a launcher may show more of them.
const shoulders = smooth(corner(-2, 150), [22, 104], [60, 97], [98, 104], corner(122, 150));
const scarf = smooth([26, 93], [60, 104], [94, 93], [100, 104], [60, 118], [20, 104]);

const mascot = [
  fill('#34218C', oval(60, 62, 52)),
  fill(colors.furShade, shoulders),
  fill(colors.scarf, scarf),
  fill(
    colors.scarfShade,
    rim(scarf, 0, -4),
    smooth(corner(74, 106), corner(90, 102), corner(102.5, 136), corner(86, 136)),
  ),
  group({ move: [60, 58], scale: 0.84 }, beaverHead()),
];

/** The mascot looks out of the app's icon. */
export const appIcon = drawing(120, 120, fill('#21106F', box(0, 0, 120, 120)), mascot);

/** The same for launchers that cut the icon out themselves: what must stay is inside a circle of 73. */
export const appIconForeground = drawing(120, 120, group({ move: [21.6, 24.8], scale: 0.64 }, mascot));
