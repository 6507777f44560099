import { joined, rim } from '../kit/areas';
import { box, corner, curve, oval, smooth, transformed, type Path } from '../kit/curves';
import { drawing, fill, line } from '../kit/nodes';
import { area, brush, placed } from '../kit/sketch';

const INK = '#242E42';
const SKIN = { base: '#FFD089', shade: '#F5B467', dark: '#E2944A' } as const;

/** The pen as it stands: its round end at the top, its point at the bottom. */
const held = (path: Path): Path => transformed(path, { rotate: 21, move: [53, 24] });
const pen = held(box(-5.5, -5.5, 11, 75, 5.5));
const tip = held(smooth(corner(-5.5, 68), corner(5.5, 68), corner(1.6, 83.6), [0, 85.4], corner(-1.6, 83.6)));

const worn = (path: Path): Path => transformed(path, { rotate: -8, around: [80, 64] });
const sleeve = worn(box(92, 44, 22, 42, 5));
const cuff = worn(box(88, 41, 10, 48, 5));

const palm = area('56,49 68,43 80,46 94,50! 94,82! 84,88 70,84 58,78 50,62');
const index = brush('72,52 54,48 38,58 29.5,77', 18, 17, 14.5, 12.5);
const thumb = brush('78,72 62,69 50,73 40.5,84', 18, 17, 15, 12.5);
const middle = brush('80,84 62,91.5 46.5,93.5', 17, 15, 12.5);
const ring = brush('82,90 70,99.5 59,102', 15, 13.5, 12);

/** What shows of the palm between the fingers. */
const inside = area('60,48! 36,62! 36,88! 78,92! 78,60!');

const silhouette = joined(pen, tip, palm, index, thumb, middle, ring, inside, sleeve, cuff);

/** A hand that writes. */
const HandWriteIllustration = drawing(
  121,
  121,
  line('#FFFFFF', 7, ...silhouette),
  fill('#FFFFFF', silhouette),
  fill('#5453E3', sleeve),
  fill('#4241C4', rim(sleeve, 0, -7)),
  fill(SKIN.dark, ring, inside),
  fill(SKIN.shade, middle),
  fill('#FF4B4B', pen),
  line('#FF8A8A', 2.6, held(curve([-1.8, 2], [-1.8, 19]))),
  fill(INK, tip),
  fill(SKIN.dark, placed(thumb, { move: [2, 3] })),
  fill(SKIN.base, palm, index, thumb),
  fill('#FFEACB', oval(43.5, 81.5, 4.6, 3.2, -48)),
  fill('#7A78EC', cuff),
);

export const drawings = { HandWriteIllustration };
