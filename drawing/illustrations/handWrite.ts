import { joined, without } from '../kit/areas';
import { box, corner, curve, smooth, transformed, type Path, type Point } from '../kit/curves';
import { drawing, fill, line } from '../kit/nodes';
import { brush } from '../kit/sketch';

const INK = '#242E42';

/** The pen as it stands: its round end at the top, its point at the bottom. */
const held = (path: Path): Path => transformed(path, { rotate: 21, move: [53, 28] });
const pen = held(box(-5.5, -5.5, 11, 71, 5.5));
const tip = held(smooth(corner(-5.5, 64), corner(5.5, 64), corner(1.6, 79.6), [0, 81.4], corner(-1.6, 79.6)));

const back = smooth(
  corner(57, 43),
  [71, 35.5],
  [81, 26],
  [92, 24],
  [101, 32],
  [102, 44],
  [94, 55],
  [89, 70],
  [80, 82],
  corner(70, 84),
);
const fingers = [
  ...brush('62,49 45,59 30.5,76', 13, 13, 11.5),
  ...brush('69,57 52,68 39,85.5', 13, 13, 11.5),
  ...brush('76,65 61,77 49.5,92', 13, 13, 11.5),
  ...brush('82,72 70,84 60.5,95.5', 13, 12, 10.5),
];
const knuckles: Point[] = [
  [57, 43],
  [40, 54],
  [25, 71],
];
const alongKnuckles = [corner(...knuckles[0]!), knuckles[1]!, corner(...knuckles[2]!)];
const hand = joined(back, ...fingers, smooth(...alongKnuckles, corner(40, 80), corner(66, 60)));
/** The fingers close over the pen below their upper edge. */
const overHand = without(pen, smooth(...alongKnuckles, corner(20, 110), corner(70, 110)));
const silhouette = joined(pen, tip, hand);

/** A hand that writes. */
const HandWriteIllustration = drawing(
  121,
  121,
  line('#FFFFFF', 7, ...silhouette),
  fill('#FFFFFF', silhouette),
  fill('#FF4B4B', pen),
  fill(INK, tip),
  fill('#FFD089', hand),
  fill('#FF4B4B', overHand),
  line(
    INK,
    2,
    curve(...knuckles),
    curve([66, 52.5], [49, 63.5], [35.5, 79.5]),
    curve([73, 60.5], [57, 72.5], [45, 88]),
    curve([79.5, 68.5], [66, 80.5], [55.5, 94]),
    held(curve([-4.4, 64], [4.4, 64])),
  ),
);

export const drawings = { HandWriteIllustration };
