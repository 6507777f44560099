import { within } from '../kit/areas';
import { box, oval, type Point } from '../kit/curves';
import { appear } from '../kit/motions';
import { at, fill, group, line, type Moments, type Nodes } from '../kit/nodes';
import { area, trace } from '../kit/sketch';
import { sun } from '../parts/household';
import { type Language, inEveryLanguage, type TextKey } from '../parts/languages';
import { check, dumbbell, heart, moon, star } from '../parts/props';

const SECONDS = 7;
/** From here on a scene returns to its start, so that the loop has no jump. */
const RESET_AT = 6.3;

const INK = '#242E42';
const GREY = '#C1C9D4';
const PALE = '#E6EBF0';
const BRAND = '#21106F';
const WHITE = '#FFFFFF';

const SCREEN = box(0, 0, 375, 690, 42);
const DROP = area('0,-16! 9,0 8,11 0,15 -8,11 -9,0');

const bar = (x: number, y: number, width: number, height = 9) => box(x, y, width, height, height / 2);

const shownFrom = (second: number, until = RESET_AT): Moments<number> => [
  [second, 0],
  [second + 0.3, 1],
  [until, 1],
  [until + 0.3, 0],
];

const fadingIn = (second: number, ...nodes: Nodes[]) =>
  group({ motion: { opacity: shownFrom(second) } }, nodes);

/** The mark of a finger that taps. */
const tap = (second: number, [x, y]: Point) =>
  group(
    {
      move: [x, y],
      motion: {
        scale: [
          [second - 0.3, 1.5],
          [second, 0.8],
          [second + 0.3, 1.4],
        ],
        opacity: [
          [second - 0.3, 0],
          [second, 0.3],
          [second + 0.3, 0],
        ],
      },
    },
    fill(INK, oval(0, 0, 28)),
  );

/** A phone whose screen is drawn at its real size, 375 by 690. */
const phone = (halo: string, background: string, ...screen: Nodes[]): Nodes => [
  fill(halo, oval(187.5, 232, 178)),
  fill(INK, box(59.5, 2, 256, 459, 34)),
  at(66.5, 9, 242 / 375, [fill(background, SCREEN), fill(INK, bar(146, 14, 83, 22)), screen]),
];

const tabBar = (): Nodes => [
  fill(WHITE, within(SCREEN, box(0, 620, 375, 70))),
  line(
    GREY,
    3,
    [40, 112, 263, 335].map((x) => box(x - 10, 640, 20, 20, 7)),
  ),
  fill(BRAND, oval(187.5, 638, 30)),
  line(WHITE, 3.5, trace('187.5,626 187.5,650; 175.5,638 199.5,638')),
];

const floating = (x: number, y: number, lift: number, thing: Nodes) =>
  group(
    {
      move: [x, y],
      motion: {
        move: [
          [0, [0, 0]],
          [SECONDS / 2, [0, lift]],
          [SECONDS, [0, 0]],
        ],
      },
    },
    fill(WHITE, oval(0, 0, 25)),
    thing,
  );

const title = ({ words }: Language, key: TextKey) =>
  words(key, 24, 82, { size: 30, color: INK, maxWidth: 320 });
const heading = ({ words }: Language, key: TextKey, y: number) =>
  words(key, 20, y, { size: 20, color: INK, maxWidth: 270 });

const book = [
  fill('#B03A3A', box(-24, -14, 48, 33, 4)),
  fill(WHITE, area('0,-12! -10,-18 -21,-16! -21,12! -10,11 0,16! 10,11 21,12! 21,-16! 10,-18')),
  line(GREY, 2, trace('0,-10 0,14')),
];

interface Habit {
  name: TextKey;
  colors: [open: string, done: string];
  symbol: Nodes;
}

const HABITS: Record<'water' | 'stretch' | 'read', Habit> = {
  water: { name: 'taskCard_drinkWater_text', colors: ['#1CB0F6', '#8DD7FA'], symbol: fill(WHITE, DROP) },
  stretch: {
    name: 'addHabitScreen_habitName_stretch_text',
    colors: ['#FF9600', '#FFCA7F'],
    symbol: at(0, 0, 0.55, dumbbell()),
  },
  read: { name: 'taskCard_read_text', colors: ['#CE82FF', '#E6C0FF'], symbol: at(0, 0, 0.72, book) },
};

function habitCard(
  { words, unmirrored }: Language,
  { name, colors, symbol }: Habit,
  y: number,
  doneAt: number,
) {
  return group(
    { move: [16, y] },
    fill(colors[0], box(0, 0, 343, 84, 18)),
    fadingIn(doneAt, fill(colors[1], box(0, 0, 343, 84, 18))),
    at(34, 42, 1, symbol),
    words(name, 64, 39, { size: 21, color: WHITE, maxWidth: 220 }),
    { ...fill(WHITE, bar(64, 53, 92, 8), oval(310, 42, 14)), opacity: 0.7 },
    fadingIn(doneAt, unmirrored(310, 42, fill(WHITE, oval(0, 0, 14)), check(INK, 3, 6))),
    tap(doneAt, [310, 42]),
  );
}

/** The day's list: its habits are ticked from top to bottom. */
function today(language: Language): Nodes {
  const columns = [0, 1, 2, 3, 4, 5, 6].map((day) => 43.5 + day * 48);
  return [
    phone(
      '#EBD2FF',
      '#F5F7F9',
      title(language, 'todayScreen_title_text'),
      fill(WHITE, box(165, 106, 45, 72, 14)),
      fill(
        GREY,
        columns.map((x) => bar(x - 10, 120, 20, 6)),
      ),
      columns.map((x, day) =>
        language.words(day + 3, x, 159, { size: 19, color: day > 3 ? '#96A1B2' : INK, anchor: 0.5 }),
      ),
      heading(language, 'todayScreen_taskList_sorting_morning_text', 222),
      habitCard(language, HABITS.water, 238, 1.2),
      habitCard(language, HABITS.stretch, 334, 2.6),
      heading(language, 'todayScreen_taskList_sorting_lateDay_text', 462),
      habitCard(language, HABITS.read, 478, 4),
      tabBar(),
    ),
    floating(42, 150, -10, at(0, 0, 0.36, sun())),
    floating(334, 300, 10, at(0, 0, 0.56, moon('#5453E3'))),
  ];
}

const card = (x: number, y: number, [wall, circle]: [string, string], thing: Nodes): Nodes => [
  fill(wall, box(x, y, 160, 200, 14)),
  fill(circle, oval(x + 80, y + 80, 58)),
  at(x + 80, y + 80, 1, thing),
  fill(WHITE, bar(x + 16, y + 156, 112, 10), bar(x + 16, y + 174, 72, 10)),
];

/** The feed: a routine is opened and added. */
function discover(language: Language): Nodes {
  const { words, unmirrored } = language;
  const rows = [HABITS.water, HABITS.stretch, HABITS.read].map(({ colors }, index) => {
    const y = 356 + index * 72;
    return [
      fill(colors[0], box(20, y, 335, 62, 16)),
      fill(WHITE, bar(40, y + 19, [150, 110, 130][index]!), bar(40, y + 36, 70, 7), oval(324, y + 31, 13)),
      fadingIn(2.3 + index * 0.45, unmirrored(324, y + 31, check(INK, 3, 6))),
    ];
  });
  const sheet = [
    fill(WHITE, box(0, 300, 375, 390, 42)),
    fill(PALE, bar(163, 314, 49, 6)),
    rows,
    fill(BRAND, box(20, 586, 335, 58, 14)),
    words('discoverScreen_article_addToRoutineButton_text', 187.5, 622, {
      size: 20,
      color: WHITE,
      anchor: 0.5,
      maxWidth: 300,
    }),
    fadingIn(4.3, fill('#58CC02', box(20, 586, 335, 58, 14)), unmirrored(187.5, 615, check(WHITE, 5, 12))),
  ];
  return [
    phone(
      '#C6EBFD',
      WHITE,
      title(language, 'discoverScreen_title_text'),
      heading(language, 'discoverScreen_categories_routines_text', 134),
      card(20, 150, ['#F7B45C', '#FFF0D6'], at(0, 0, 1.3, dumbbell())),
      card(195, 150, ['#34218C', '#4633A6'], at(0, 0, 1.4, moon())),
      fill(PALE, bar(20, 376, 130, 14)),
      card(20, 406, ['#F9A0A4', '#FFE6E3'], at(0, 0, 1.5, heart())),
      card(195, 406, ['#7FD0A4', '#E4F8EC'], at(0, 0, 1.7, book)),
      tabBar(),
      tap(1.3, [100, 250]),
      group({ motion: { opacity: shownFrom(1.5, 5.6) } }, { ...fill(INK, SCREEN), opacity: 0.35 }),
      group(
        {
          around: [0, 690],
          motion: {
            opacity: shownFrom(1.5, 5.6),
            scale: [
              [1.5, [1, 0.8], 'slowing'],
              [1.85, 1],
            ],
          },
        },
        sheet,
      ),
      tap(4.2, [187.5, 615]),
    ),
    floating(40, 290, -10, fill('#1CB0F6', DROP)),
    floating(335, 130, 10, star(13)),
  ];
}

/** Eyes and mouth of the five moods, from great to bad. */
const FACES = [
  '-17,-10! -8,-6! -17,-2!; 17,-10! 8,-6! 17,-2!; -13,7! 0,17 13,7! -13,7!',
  '-16,-4 -11,-9 -6,-4; 16,-4 11,-9 6,-4; -12,7 0,14 12,7',
  '-16,-5 -6,-5; 16,-5 6,-5; -10,10 10,10',
  '-16,-6 -11,-3 -6,-6; 16,-6 11,-3 6,-6; -10,14 0,8 10,14',
  '-16,-3 -7,-8; 16,-3 7,-8; -6,14 0,8 6,14! -6,14!',
];
const face = (mood: number): Nodes => [fill('#FFC800', oval(0, 0, 29)), line(INK, 2.6, trace(FACES[mood]!))];

/** A mood is chosen, and the day's entry fills in. */
function journal(language: Language): Nodes {
  const { words } = language;
  const chosen: Moments<number> = [
    [1.2, 1, 'overshooting'],
    [1.55, 1.22],
    [RESET_AT, 1.22],
    [RESET_AT + 0.3, 1],
  ];
  const chip = (key: TextKey, x: number, second: number) =>
    fadingIn(
      second,
      fill('#FFF4CC', bar(x, 400, 144, 42)),
      words(key, x + 72, 427, { size: 18, color: INK, anchor: 0.5, maxWidth: 120 }),
    );
  const note = [290, 262, 160].map((length, row) =>
    group(
      {
        motion: {
          drawn: [
            [3.2 + row * 0.6, 0, 'even'],
            [3.8 + row * 0.6, 1],
          ],
        },
      },
      line(GREY, 9, trace(`42,${484 + row * 28} ${42 + length},${484 + row * 28}`)),
    ),
  );
  return [
    phone(
      '#FFEDB0',
      '#F5F7F9',
      title(language, 'journalScreen_title_text'),
      fill(WHITE, box(16, 110, 343, 150, 22)),
      words('moodCard_title_text', 36, 148, { size: 20, color: INK, maxWidth: 300 }),
      FACES.map((_, mood) =>
        group(
          { move: [57.5 + mood * 65, 206], scale: 0.92, motion: mood === 1 ? { scale: chosen } : undefined },
          face(mood),
        ),
      ),
      tap(1.2, [122.5, 206]),
      fill(WHITE, box(16, 278, 343, 300, 22)),
      fill(
        '#F5F7F9',
        oval(72, 338, 34),
        bar(124, 326, 120, 24),
        bar(36, 400, 144, 42),
        bar(192, 400, 144, 42),
      ),
      fadingIn(
        1.6,
        fill(WHITE, box(118, 320, 132, 36)),
        at(72, 338, 1.25, face(1)),
        words('todayReflectionSheet_mood_good_text', 124, 348, { size: 28, color: INK, maxWidth: 210 }),
      ),
      chip('moodChip_happy_text', 36, 2.2),
      chip('moodChip_proud_text', 192, 2.6),
      fadingIn(3.1, note),
      tabBar(),
    ),
    floating(40, 210, -10, at(0, 0, 0.6, heart())),
    floating(335, 100, 10, star(13)),
  ];
}

/** The days of the week card above it are ticked at these seconds. */
const TICKS = [0, 0.75, 1.5, 2.25];

const FLAME = area('0,-32! 8,-19 10,-8! 15,-11 18,-16! 24,6 16,24 0,29 -17,23 -22,4 -13,-12 -4,-21');

/** A badge that counts the days. It keeps to the lower half: the week lies over the upper one. */
function bestStreak({ words }: Language): Nodes {
  const count = (number: number) => {
    const [from, to] = [TICKS[number - 1], TICKS[number]];
    const opacity: Moments<number> = [
      ...(from === undefined
        ? []
        : ([
            [from + 0.05, 0],
            [from + 0.15, 1],
          ] as const)),
      ...(to === undefined
        ? []
        : ([
            [to, 1],
            [to + 0.08, 0],
          ] as const)),
    ];
    return group({ motion: { opacity } }, words(number, 126, 190, { size: 36, color: INK }));
  };
  const flicker = TICKS.flatMap((second, day): Moments<number> => [
    [second, 0.7 + day * 0.1, 'slowing'],
    [second + 0.2, 0.95 + day * 0.1],
    [second + 0.5, 0.8 + day * 0.1],
  ]);
  return [
    fill('#FDD9A3', box(50, 125, 250, 84, 22)),
    fill('#FFF4E5', box(50, 121, 250, 84, 22)),
    group(
      { move: [90, 164], motion: { scale: flicker } },
      fill('#FF9600', FLAME),
      at(0, 14, 0.5, fill('#FFC800', FLAME)),
    ),
    words('profileScreen_bestStreakCard_text', 127, 150, { size: 14, color: '#FF9600', maxWidth: 158 }),
    [0, 1, 2, 3, 4].map(count),
    TICKS.map((second, day) => [
      fill('#FDE2BA', oval(176 + day * 30, 177, 9)),
      group({ move: [176 + day * 30, 177], motion: appear(second) }, star(12)),
    ]),
  ];
}

const miniature = { width: 375, height: 469, seconds: SECONDS };

export const animations = {
  ...inEveryLanguage('Onboarding/ValueTabs/valueTodayAnimation', { ...miniature, scene: today }),
  ...inEveryLanguage('Onboarding/ValueTabs/valueDiscoverAnimation', { ...miniature, scene: discover }),
  ...inEveryLanguage('Onboarding/ValueTabs/valueJournalAnimation', { ...miniature, scene: journal }),
  ...inEveryLanguage('Onboarding/bestStreak', { width: 350, height: 223, seconds: 3, scene: bestStreak }),
};
