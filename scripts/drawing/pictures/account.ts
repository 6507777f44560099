import { box, oval } from '../kit/curves';
import { drawing, fill, group } from '../kit/nodes';
import { beaver } from '../parts/beaver';
import { bush, fir, flower, ground, tree } from '../parts/scenery';

/** Texts and buttons cover its upper two thirds, and one line of text its lower edge. */
const authScreenBackground = drawing(
  375,
  812,
  fill('#FFFFFF', box(0, 0, 375, 812)),
  fill('#FFF4CC', oval(352, 44, 104)),
  fill('#E9E9FA', oval(238, -14, 56)),
  fill('#E6F6FE', oval(188, 790, 176)),
  ground('#D5F0B8', 812, [0, 690], [80, 672], [190, 704], [300, 676], [375, 688]),
  fir(30, 694, 0.62),
  fir(62, 690, 0.44),
  tree(342, 694, 0.66),
  tree(308, 692, 0.4),
  ground('#F1FAE6', 812, [0, 722], [110, 708], [250, 718], [375, 704]),
  bush(92, 716, 0.5),
  group(
    { move: [188, 642], scale: 0.35 },
    beaver({ mood: 'joyful', right: { hand: [98, 70], bend: -14, layer: 'behind' } }),
  ),
  flower(40, 742, '#FF9B8C', 0.8),
  flower(272, 734, '#FF9B8C', 0.7),
  flower(340, 740, '#FFD25E', 0.8),
);

export const drawings = { authScreenBackground };
