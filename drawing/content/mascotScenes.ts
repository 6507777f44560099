import { rim } from '../kit/areas';
import { box, oval } from '../kit/curves';
import { faint, fill, group, line, type Drawing } from '../kit/nodes';
import { area, trace } from '../kit/sketch';
import {
  at,
  book,
  broom,
  floorLamp,
  hourglass,
  musicNote,
  pottedPlant,
  sparkle,
  steam,
  sun,
  windowFrame,
  WOOD,
} from '../parts/household';
import {
  alarmClock,
  apple,
  clipboard,
  drop,
  flag,
  heart,
  moon,
  mug,
  openBook,
  pencil,
  phone,
  star,
  woodLog,
} from '../parts/props';
import { restingBeaver } from '../parts/restingBeaver';
import { bush, cloud, flower, greens, ground, tree } from '../parts/scenery';
import { BACKDROPS, FLOOR, indoors, mascot, outdoors } from '../parts/stage';

const { apricot, rose, lilac, sky, mint, lemon, night } = BACKDROPS;

const raised = (x: number) => ({ hand: [x, 46], bend: -14, layer: 'behind' }) as const;

const umbrella = [
  line('#505A6D', 6, trace('0,-178 0,44 -9,56 -18,46')),
  fill(
    '#FF4B4B',
    area('-126,-112! -84,-168 0,-190 84,-168 126,-112! 84,-124 42,-112! 0,-124 -42,-112! -84,-124'),
  ),
  fill('#FF8A8A', area('0,-190! 30,-160 42,-112! 0,-124 -42,-112! -30,-160')),
];

const campfire = [
  group({ move: [0, -10], rotate: 14 }, woodLog(96, 11)),
  group({ move: [0, -10], rotate: -14 }, woodLog(96, 11)),
  fill('#FF4B4B', area('0,-128! 22,-92 44,-60 38,-24 0,-10 -38,-24 -44,-62 -24,-76! -14,-96')),
  fill('#FF9600', area('2,-92! 16,-66 29,-44 24,-20 0,-10 -24,-20 -28,-44 -12,-60')),
  fill('#FFDD57', area('0,-56! 14,-34 12,-17 0,-10 -12,-17 -14,-34')),
];

/** A folded map, held at its lower left corner. */
const map = [
  fill('#FFF4CC', area('-6,-92! 30,-80! 30,10! -6,-2!'), area('66,-92! 102,-80! 102,10! 66,-2!')),
  fill('#FFE08A', area('30,-80! 66,-92! 66,-2! 30,10!')),
  line('#58B62B', 5, trace('6,-18 16,-26; 28,-36 40,-38; 52,-44 60,-52')),
  line('#FF4B4B', 6, trace('72,-70 88,-56; 88,-72 72,-54')),
];

/** An easel with the plan of a house. */
const blueprint = [
  line(WOOD.shade, 10, trace('-30,-60 -52,0; 30,-60 52,0')),
  fill('#5453E3', box(-74, -196, 148, 136, 10)),
  line(
    '#FFFFFF',
    5,
    trace('-44,-84! -44,-136! 0,-172! 44,-136! 44,-84! -44,-84!; -12,-84! -12,-114! 12,-114! 12,-84!'),
  ),
  fill(WOOD.base, box(-80, -66, 160, 12, 5)),
];

/** On a leash that comes from the right, its feet on y = 0. */
const walkingPhone = [
  line('#242E42', 7, trace('-15,-26 -17,-6! -30,-4; 15,-26 19,-6! 6,-4')),
  fill('#242E42', box(-35, -122, 70, 102, 14)),
  fill('#D2EFFD', box(-27, -112, 54, 82, 7)),
  fill('#242E42', oval(-14, -82, 4, 5), oval(9, -82, 4, 5)),
  fill('#FF9B8C', oval(-20, -70, 4.5, 3), oval(16, -70, 4.5, 3)),
  line('#242E42', 4, trace('-11,-66 -2.5,-60 6,-66')),
];

const saucepan = area('-52,-62! 52,-62! 50,-12 38,0! -38,0! -50,-12');

export const drawings: Record<string, Drawing> = {
  'gentle-morning': indoors(
    apricot,
    at(250, 122, 0.95, windowFrame('#BAE7FC', '#FFFFFF', at(8, -16, 0.85, sun()), cloud(-18, 40, 0.56))),
    fill('#FF9B8C', oval(156, FLOOR, 100, 12)),
    mascot(150, 0.74, { mood: 'joyful', headTilt: -4, left: raised(-92), right: raised(92) }),
    at(296, FLOOR, 0.72, pottedPlant(2)),
  ),
  'evening-wind-down': indoors(
    night,
    at(268, 84, 1.35, moon()),
    at(96, 78, 1, star(10)),
    sparkle(208, 52, 0.7, '#FFDD57'),
    sparkle(306, 150, 0.8, '#FFDD57'),
    fill('#7A78EC', box(58, 244, 262, 42, 20)),
    fill('#E9E9FA', box(66, 226, 116, 34, 17)),
    at(140, 116, 0.86, restingBeaver({})),
    faint(
      0.9,
      line('#FFFFFF', 4, trace('150,122! 166,122! 150,138! 166,138!; 176,92! 198,92! 176,114! 198,114!')),
    ),
  ),
  'move-every-day': outdoors(
    sky,
    cloud(88, 76, 0.7),
    cloud(318, 128, 0.5),
    tree(72, 262, 1.15),
    group(
      { rotate: -7, around: [200, FLOOR] },
      mascot(200, 0.76, {
        mood: 'joyful',
        headTilt: 6,
        left: { hand: [-58, 196], bend: 36 },
        right: raised(100),
      }),
    ),
    at(284, 62, 1.1, musicNote('#5453E3')),
    at(112, 132, 0.8, musicNote('#FF4B4B')),
    flower(300, 286, '#FFFFFF', 1.2),
    flower(104, 290, '#FC9ACF', 1.1),
  ),
  'tidy-home': indoors(
    mint,
    at(92, FLOOR, 0.98, broom()),
    mascot(182, 0.76, {
      turn: [-3, 0],
      left: { hand: [-116, 150], bend: 16 },
      right: { hand: [56, 192], bend: 34 },
    }),
    sparkle(278, 96, 1.7, '#FFC800'),
    sparkle(302, 138, 1, '#FFC800'),
    sparkle(64, 200, 0.9),
  ),
  'missed-a-day': outdoors(
    lilac,
    [
      [70, 150],
      [92, 204],
      [62, 236],
      [306, 120],
      [298, 188],
      [286, 62],
      [84, 62],
    ].map(([x, y]) => at(x!, y!, 1, drop())),
    fill('#7CCDF5', oval(186, FLOOR + 2, 104, 13)),
    mascot(198, 0.64, {
      turn: [-2, -2],
      left: {
        hand: [-78, 120],
        bend: 20,
        layer: 'behind',
        grips: group({ rotate: 14, move: [6, -24] }, umbrella),
      },
    }),
  ),
  'weekly-review': indoors(
    sky,
    mascot(152, 0.78, {
      mood: 'thoughtful',
      turn: [5, 0],
      left: {
        hand: [-92, 112],
        bend: -16,
        layer: 'behind',
        grips: group({ move: [-4, -14], rotate: 170, scale: 1.3 }, pencil()),
      },
      right: {
        hand: [96, 170],
        bend: 14,
        grips: group({ move: [50, -26], rotate: 7, scale: 1.55 }, clipboard(2)),
      },
    }),
  ),
  'real-breaks': outdoors(
    lemon,
    tree(286, 262, 1.9),
    cloud(84, 78, 0.62),
    mascot(160, 0.76, {
      legs: 'crossed',
      mood: 'asleep',
      headTilt: -5,
      left: { hand: [-26, 182], bend: 24, grips: at(26, -6, 1.3, mug()) },
      right: { hand: [28, 184], bend: 24 },
    }),
    flower(68, 276, '#FF4B4B', 1.2),
    flower(306, 290, '#FFFFFF', 1.1),
  ),
  'stay-in-touch': indoors(
    rose,
    mascot(162, 0.82, {
      legs: 'sitting',
      mood: 'joyful',
      headTilt: -7,
      left: {
        hand: [-72, 96],
        bend: [-96, 160],
        layer: 'front',
        grips: group({ move: [4, -22], rotate: -8, scale: 1.25 }, phone()),
      },
    }),
    fill('#FFFFFF', box(232, 56, 86, 66, 24), area('246,112! 236,140! 272,118!')),
    at(275, 89, 0.85, heart()),
  ),
  'read-more': indoors(
    lilac,
    at(290, FLOOR, 1.12, floorLamp()),
    fill('#5453E3', box(78, 112, 174, 168, 44)),
    fill('#7A78EC', box(62, 196, 42, 88, 20), box(226, 196, 42, 88, 20), box(84, 252, 162, 32, 12)),
    mascot(
      165,
      0.72,
      {
        legs: 'sitting',
        turn: [0, 9],
        left: { hand: [-44, 186], bend: 20, grips: at(44, -8, 1.6, openBook()) },
        right: { hand: [44, 186], bend: 20 },
      },
      266,
    ),
  ),
  'cook-simple': indoors(
    apricot,
    mascot(222, 0.76, {
      turn: [-5, 4],
      left: { hand: [-108, 130], bend: 20, grips: [line(WOOD.shade, 9, trace('10,-34 -26,90'))] },
    }),
    at(116, FLOOR, 0.96, [
      at(-24, -78, 1.2, steam()),
      line('#B03A3A', 8, trace('-62,-44 62,-44')),
      fill('#FF4B4B', saucepan),
      fill('#E03535', rim(saucepan, -10, -4)),
      fill('#FF8A8A', box(-57, -68, 114, 12, 6)),
      fill('#FFFFFF', oval(-26, -34, 5), oval(-2, -22, 5), oval(20, -38, 5)),
    ]),
  ),
  'focused-hour': indoors(
    lemon,
    mascot(142, 0.8, {
      legs: 'sitting',
      turn: [3, 8],
      left: { hand: [-30, 190], bend: 22 },
      right: { hand: [34, 184], bend: 22 },
    }),
    fill('#505A6D', box(82, 204, 122, 78, 9)),
    fill('#96A1B2', box(72, 277, 142, 9, 4.5), oval(143, 240, 9)),
    at(272, FLOOR, 0.82, hourglass()),
  ),
  'habit-style': indoors(
    mint,
    at(270, FLOOR, 1, [
      line(WOOD.dark, 9, trace('0,-206 0,-2')),
      fill('#FF7A59', area('-36,-196! 30,-196! 48,-179! 30,-162! -36,-162!')),
      fill('#1CB0F6', area('36,-152! -30,-152! -48,-135! -30,-118! 36,-118!')),
      fill('#FFC800', area('-36,-108! 30,-108! 48,-91! 30,-74! -36,-74!')),
      line('#FFFFFF', 5, trace('-22,-179 20,-179; -20,-135 22,-135; -22,-91 20,-91')),
    ]),
    mascot(138, 0.74, {
      mood: 'thoughtful',
      turn: [6, -3],
      right: { hand: [26, 108], bend: [78, 160], layer: 'front' },
    }),
  ),
  'phone-habits': indoors(
    rose,
    mascot(186, 0.8, {
      legs: 'sitting',
      mood: 'tired',
      turn: [-3, 9],
      left: { hand: [-18, 176], bend: 24, holds: group({ move: [6, -14], rotate: -8, scale: 1.3 }, phone()) },
    }),
    [
      [84, 92, '#1CB0F6'],
      [292, 78, '#5453E3'],
      [296, 150, '#FF9600'],
    ].map(([x, y, color]) =>
      at(x as number, y as number, 1, [
        fill('#FFFFFF', box(-28, -19, 56, 38, 14)),
        fill(color as string, oval(-13, 0, 4.5), oval(0, 0, 4.5), oval(13, 0, 4.5)),
        fill('#FF4B4B', oval(24, -16, 7)),
      ]),
    ),
    at(82, 166, 0.6, heart()),
  ),
  summit: outdoors(
    sky,
    at(302, 70, 0.8, sun()),
    cloud(70, 112, 0.62),
    ground(greens.meadowShade, 375, [0, 330], [90, 286], [190, 262], [290, 286], [375, 330]),
    at(268, 226, 1.7, flag('#FF4B4B')),
    mascot(166, 0.7, { mood: 'joyful', left: raised(-92), right: raised(92) }, 270),
    bush(48, 322, 0.8),
  ),
  'morning-type': indoors(
    lemon,
    at(282, 78, 0.85, sun()),
    mascot(138, 0.8, {
      legs: 'sitting',
      mood: 'tired',
      headTilt: 6,
      left: { hand: [-20, 184], bend: 24, holds: at(22, -6, 1.2, mug()) },
    }),
    book(272, FLOOR, 96, '#5453E3'),
    group({ move: [272, 214], scale: 1.5, rotate: 8 }, alarmClock()),
    line('#FF9600', 4.5, trace('232,160 224,150; 274,150 275,138; 312,168 320,160')),
  ),
  'morning-type-result-2': indoors(
    sky,
    mascot(187, 0.64, {
      mood: 'joyful',
      left: { hand: [-104, 112], bend: 20, layer: 'behind' },
      right: { hand: [104, 112], bend: 20, layer: 'behind' },
    }),
    line('#FFFFFF', 4.5, trace('110,144 114,130; 144,74 156,66; 220,66 232,74; 266,146 268,138')),
    group({ move: [114, 98], scale: 0.95, rotate: -16 }, mug()),
    group({ move: [190, 57], scale: 0.86, rotate: 12 }, apple()),
    group({ move: [260, 102], scale: 0.95, rotate: 16 }, alarmClock()),
  ),
  'morning-type-result-3': outdoors(
    apricot,
    at(187, 132, 1.95, sun()),
    mascot(187, 0.7, {
      legs: 'crossed',
      mood: 'joyful',
      left: { hand: [-26, 182], bend: 24, grips: at(26, -6, 1.3, mug()) },
      right: { hand: [28, 184], bend: 24 },
    }),
    flower(78, 282, '#FFFFFF', 1.2),
    flower(300, 286, '#FC9ACF', 1.2),
  ),
  'habit-style-result-1': outdoors(
    rose,
    mascot(138, 0.76, { mood: 'joyful', turn: [4, 0], left: raised(-92), right: raised(92) }),
    at(272, FLOOR, 1, campfire),
  ),
  'habit-style-result-2': outdoors(
    sky,
    at(62, 76, 0.62, sun()),
    cloud(292, 70, 0.56),
    tree(316, 256, 1.1),
    mascot(150, 0.76, {
      turn: [6, 3],
      left: { hand: [-62, 190], bend: 22 },
      right: { hand: [78, 160], bend: 20, grips: map },
    }),
    bush(62, 284, 0.8),
    flower(292, 288, '#FFFFFF', 1.2),
  ),
  'habit-style-result-3': indoors(
    lilac,
    at(258, FLOOR, 1, blueprint),
    mascot(126, 0.78, {
      turn: [6, -2],
      right: {
        hand: [84, 118],
        bend: 16,
        grips: group({ move: [10, -12], rotate: -110, scale: 1.3 }, pencil()),
      },
    }),
  ),
  'phone-habits-result-1': outdoors(
    mint,
    at(92, 74, 0.72, sun()),
    cloud(300, 92, 0.6),
    at(92, FLOOR + 4, 1, walkingPhone),
    line('#FF4B4B', 4.5, trace('126,206 148,218 172,196')),
    mascot(226, 0.76, { mood: 'joyful', turn: [-5, 2], left: { hand: [-78, 184], bend: 18 } }),
    flower(316, 290, '#FFFFFF', 1.2),
  ),
  'phone-habits-result-2': indoors(
    lemon,
    mascot(187, 0.82, {
      legs: 'sitting',
      turn: [-5, 3],
      left: {
        hand: [-88, 128],
        bend: 22,
        grips: group({ move: [0, -22], rotate: -8, scale: 1.25 }, phone()),
      },
      right: { hand: [86, 132], bend: 22, grips: at(4, -16, 1.4, openBook()) },
    }),
  ),
};
