import { beaver } from '../parts/beaver';
import { box, corner, oval, smooth } from '../kit/curves';
import { drawing, fill, group, line, type Drawing, type Nodes } from '../kit/nodes';
import {
  alarmClock,
  apple,
  battery,
  bubble,
  clipboard,
  drop,
  dumbbell,
  envelope,
  flag,
  heart,
  moon,
  mug,
  openBook,
  paperPile,
  phone,
  snore,
  star,
  waterGlass,
  woodLog,
} from '../parts/props';
import { restingBeaver } from '../parts/restingBeaver';
import { PASTELS } from '../parts/scenery';

/** Stands in front of every scene, so that nothing shows below it. */
const clouds = smooth(
  corner(0, 312),
  [26, 297],
  corner(54, 309),
  [96, 287],
  corner(140, 307),
  [172, 297],
  corner(202, 308),
  [246, 286],
  corner(290, 307),
  [316, 297],
  corner(337, 308),
  corner(337, 330),
  corner(0, 330),
);

/** Calm circles behind, clouds with a flat base in front, nothing else between the picture and its card. */
const stage = (...scene: Nodes[]): Drawing =>
  drawing(
    337,
    330,
    fill(PASTELS.lilac, oval(112, 138, 92)),
    fill(PASTELS.rose, oval(238, 118, 78)),
    fill(PASTELS.apricot, oval(196, 210, 96)),
    scene,
    fill('#FFFFFF', clouds),
  );

const procrastinationStatement = stage(
  group(
    { move: [130, 58], scale: 0.9 },
    beaver({
      legs: 'sitting',
      turn: [-6, 9],
      headTilt: -6,
      left: { hand: [-22, 170], bend: 24, holds: group({ move: [4, -16], rotate: -8 }, phone()) },
      right: { hand: [50, 200], bend: 14 },
    }),
  ),
  group({ move: [262, 300] }, paperPile(12)),
  group({ move: [262, 174], rotate: 6 }, alarmClock()),
  group({ move: [42, 122], scale: 0.62, rotate: -12 }, heart()),
  group({ move: [66, 82], scale: 0.42, rotate: 10 }, heart('#FC9ACF')),
  group({ move: [32, 72], scale: 0.34, rotate: -6 }, heart()),
);

const tiredStatement = stage(
  fill('#CE82FF', box(40, 262, 258, 70, 20)),
  group({ move: [134, 140], scale: 0.84 }, restingBeaver()),
  group({ move: [188, 86], scale: 1.1, rotate: -8 }, battery()),
  group({ move: [84, 126], rotate: -8 }, snore(20)),
  group({ move: [58, 98], rotate: -4 }, snore(15)),
  group({ move: [40, 76] }, snore(11)),
);

const busyStatement = stage(
  group(
    { move: [168, 68], scale: 0.84 },
    beaver({
      mood: 'worried',
      left: { hand: [-84, 92], bend: -10, layer: 'behind' },
      right: { hand: [84, 92], bend: -10, layer: 'behind' },
    }),
  ),
  group({ move: [80, 122], rotate: -14 }, mug()),
  group({ move: [54, 62], rotate: 14, scale: 0.9 }, envelope()),
  group({ move: [118, 34], rotate: -10, scale: 0.8 }, phone()),
  group({ move: [216, 34], rotate: 12, scale: 0.78 }, alarmClock()),
  group({ move: [280, 66], rotate: 10, scale: 0.62 }, clipboard(0)),
  group({ move: [262, 128], rotate: 18, scale: 0.9 }, openBook()),
  group({ move: [230, 92], scale: 0.8, rotate: 20 }, drop()),
);

const routinesStatement = stage(
  line('#A9E07A', 6, oval(168, 158, 116, 112)),
  group(
    { move: [168, 82], scale: 0.74 },
    beaver({
      legs: 'crossed',
      mood: 'asleep',
      left: { hand: [-68, 224], bend: 14 },
      right: { hand: [68, 224], bend: 14 },
    }),
  ),
  bubble(168, 44, 25, '#FFF4CC', star(20)),
  bubble(272, 104, 25, '#D2EFFD', waterGlass()),
  bubble(276, 212, 25, '#FFDBDB', apple()),
  bubble(60, 212, 25, '#DEF5CC', dumbbell()),
  bubble(64, 104, 25, '#F5E6FF', moon()),
);

const cape = smooth(
  corner(20, 104),
  corner(42, 104),
  [88, 158],
  [134, 176],
  corner(166, 172),
  [150, 212],
  [112, 246],
  corner(58, 262),
);
const capeFold = smooth(corner(42, 112), [84, 176], corner(140, 218), [96, 196], corner(60, 232), [62, 170]);

const productiveStatement = stage(
  group(
    { move: [146, 72], scale: 0.82 },
    fill('#FF4B4B', cape),
    fill('#D93A3A', capeFold),
    beaver({
      left: { hand: [-42, 188], bend: 34 },
      right: { hand: [88, 26], bend: -8, layer: 'behind' },
    }),
  ),
  group({ move: [56, 122], rotate: -10, scale: 0.86 }, clipboard(3)),
  group({ move: [266, 72] }, star(20)),
  group({ move: [296, 126] }, star(11)),
  group({ move: [112, 44] }, star(10)),
);

const dedicationStatement = stage(
  group({ move: [268, 160] }, flag('#58CC02')),
  group(
    { move: [122, 58], scale: 0.84 },
    beaver({
      turn: [6, 2],
      left: { hand: [-26, 190], bend: 22, grips: group({ move: [26, -3], rotate: -8 }, woodLog(176, 15)) },
      right: { hand: [34, 184], bend: 22 },
    }),
  ),
  group({ move: [264, 208] }, woodLog(68)),
  group({ move: [252, 234] }, woodLog(104)),
  group({ move: [290, 260] }, woodLog(80)),
  group({ move: [208, 260] }, woodLog(88)),
  group({ move: [252, 286] }, woodLog(136)),
);

export const drawings = {
  procrastinationStatement,
  tiredStatement,
  busyStatement,
  routinesStatement,
  productiveStatement,
  dedicationStatement,
};
