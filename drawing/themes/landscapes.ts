import {
  backdrop,
  blend,
  blur,
  diagonal,
  disc,
  downward,
  faded,
  glow,
  type Layer,
  pick,
  place,
  type Random,
  rect,
  shape,
  stroke,
  type Theme,
  times,
  WIDTH,
} from './canvas';
import { bird, brightStar, hill, pine, POINTED_LEAF, sparkle, specks, sprig } from './motifs';

const AffirmationsImage: Theme = {
  cardTop: 350,
  // The default theme is part of the first download of Today.
  maxBytes: 20_000,
  draw: (random) => [
    backdrop(
      '#2B1B7E',
      [0.36, '#5433B8'],
      [0.53, '#8A3FB5'],
      [0.64, '#D2558F'],
      [0.76, '#FF9A76'],
      '#FFC58A',
    ),
    specks(random, 36, 400),
    times(5, (ring) => disc('#FFD2B012', 188, 585, 96 + ring * 46)),
    glow('#FFD9A0', 0.8, 188, 585, 130),
    disc(downward('#FFF3CF', '#FFBE7D'), 188, 585, 58),
    shape(downward('#D9588F', '#8B3AA0'), hill(540, 566, 606, 590, 548)),
    shape(downward('#8E3AA6', '#4E2590'), hill(640, 612, 634, 656, 622)),
    shape(downward('#4A2390', '#2A1670'), hill(668, 694, 690, 668, 690)),
    place(-16, 560, 1.05, 2, sprig(POINTED_LEAF, ['#6B30A8', '#7B38B0'])),
    place(394, 540, -1, -2, sprig(POINTED_LEAF, ['#6B30A8', '#7B38B0'])),
    place(10, 760, 1.15, 4, sprig(POINTED_LEAF, ['#21106F', '#2E1980'])),
    place(370, 770, -1, -6, sprig(POINTED_LEAF, ['#21106F', '#2E1980'])),
    brightStar('#FFE9C4', 70, 150, 10),
    brightStar('#FFE9C4', 296, 214, 7),
    sparkle('#FFE9C4', 58, 312, 5),
    sparkle('#FFE9C4', 290, 308, 4),
  ],
};

/** A row of towers that are lowest in the middle. */
function skyline(random: Random, color: string, top: number, rise: number, litShare: number): Layer {
  const towers: Layer[] = [];
  for (let x = -8, width = 0; x < WIDTH; x += width + 2) {
    const columns = Math.floor(random(3, 6));
    width = columns * 8 + 6;
    const y = top - rise * Math.abs((x + width / 2) / (WIDTH / 2) - 1) ** 3 + random(-28, 28);
    towers.push(
      rect(color, x, y, width, 750),
      rect(color, x + 6, y - 7, width - 12, 8),
      random() < 0.4 && rect(color, x + width / 2 - 1, y - 30, 2, 30),
      times(
        columns * 14,
        (index) =>
          random() < litShare &&
          rect(
            pick(random, '#FFD98A', '#FFB866cc', '#FFD98A70'),
            x + 5 + (index % columns) * 8,
            y + 9 + Math.floor(index / columns) * 12,
            4,
            6,
          ),
      ),
    );
  }
  return towers;
}

const CityImage: Theme = {
  cardTop: 375,
  draw: (random) => [
    backdrop(
      '#0B1440',
      [0.35, '#233678'],
      [0.52, '#5B4A9A'],
      [0.63, '#DB7391'],
      [0.72, '#FFB57A'],
      '#FFB57A',
    ),
    specks(random, 50, 330),
    glow('#C9D4FF', 0.35, 284, 150, 80),
    disc('#FFF3D9', 284, 150, 22),
    skyline(random, '#4D3F8A', 520, 250, 0.06),
    skyline(random, '#302868', 590, 235, 0.16),
    skyline(random, '#151541', 668, 150, 0.24),
    rect(downward('#0B0E3000', '#0B0E30'), 0, 640, WIDTH, 110),
  ],
};

const ConfidanceImage: Theme = {
  cardTop: 375,
  draw: () => [
    backdrop('#7C1136', [0.4, '#B92535'], [0.6, '#D9482B'], [0.78, '#FFA23E'], '#FFD070'),
    times(18, (ray) => place(200, 560, 1, ray * 20, shape('#FFD27A12', 'M0 0L-58-680H58Z'))),
    glow('#FFE39A', 0.8, 200, 560, 125),
    disc(downward('#FFF0BD', '#FFC15E'), 200, 556, 66),
    shape(
      downward('#C53F3F', '#8A2142'),
      'M-5 590L40 548L76 586L98 574L170 650L262 600L318 540L346 572L380 552V750H-5Z',
    ),
    shape(
      downward('#7A1C45', '#3F1038'),
      'M-5 740L70 668L96 672L150 606L168 602L200 560L232 606L250 612L300 672L380 720V750H-5Z',
    ),
    shape('#360D33', 'M200 560L194 606L212 640L196 684L226 750H380V720L300 672L250 612L232 606Z'),
    stroke('#360D33', 2.4, 'M200 562V518'),
    shape('#B81F3A', 'M201 518q8-4 15 1t16 1l-6 9l6 8q-9 4-16-1t-15-1Z'),
    shape('#270A2B', hill(690, 722, 738, 728, 700)),
    bird('#5E1236', 78, 496, 1, -8),
    bird('#5E1236', 106, 514, 0.7, 6),
  ],
};

const SolitudeImage: Theme = {
  cardTop: 360,
  draw: (random) => [
    backdrop('#1B2C3D', [0.4, '#3A566A'], [0.58, '#587689'], [0.72, '#C5CFCB'], [0.74, '#A9BCC0'], '#22394A'),
    glow('#F4EBD5', 0.3, 110, 170, 110),
    disc('#EDE8D8', 110, 170, 26),
    blur(7, disc('#48607499', 160, 190, 100, 8), disc('#5A738666', 270, 240, 110, 8)),
    shape(
      downward('#2A4356', [0.45, '#4C697C'], '#B9C6C600'),
      'M-5 380L36 342L92 410L124 422L190 486L252 428L286 420L340 356L380 388V560H-5Z',
    ),
    shape(downward('#3A5568', '#A9BCC000'), 'M-5 440L60 452L150 530L230 500L300 462L330 470L380 430V570H-5Z'),
    times(46, (index) =>
      pine('#748E98', index * 8.4, 548, 14 + Math.abs(index - 23) * 1.7 * random(0.7, 1.2)),
    ),
    rect(downward('#BAC7C600', '#BAC7C6', '#BAC7C600'), 0, 520, WIDTH, 64),
    times(6, (index) => pine(index % 2 ? '#2F4958' : '#263E4D', 66 - index * 14, 586, 54 + index * 30)),
    shape('#223846', 'M-5 578Q50 574 104 590Q50 598-5 600Z'),
    blur(4, shape('#22384666', 'M-5 598H84L40 660L-5 730Z')),
    times(16, () => disc('#E3EBE833', random(120, 360), random(580, 720), random(14, 44), 0.8)),
    place(
      244,
      616,
      1.1,
      0,
      blur(1.5, disc('#16273366', 0, 10, 30, 5)),
      shape('#162733', 'M-36-6Q0 2 36-8Q30 7 16 7H-18Q-30 6-36-6ZM-9 0Q-10-20-2-21Q6-20 6 0Z'),
      disc('#162733', -1, -25, 4.4),
      stroke('#162733', 1.6, 'M6-14L-24 14'),
      glow('#FFD58A', 0.9, 27, -12, 14),
      disc('#FFF0C4', 27, -12, 2.6),
    ),
  ],
};

const HorizonImage: Theme = {
  cardTop: 340,
  draw: (random) => [
    backdrop(
      '#0C3C6B',
      [0.38, '#22679A'],
      [0.54, '#66709F'],
      [0.64, '#E8908A'],
      [0.73, '#FFD08E'],
      '#FFD08E',
    ),
    blur(
      3,
      times(14, () => {
        const y = pick(random, random(90, 300), random(440, 520));
        return disc(y > 400 ? '#FFC9A877' : '#9FC0E038', random(0, WIDTH), y, random(50, 110), random(2, 7));
      }),
    ),
    glow('#FFE7A8', 0.9, 188, 548, 170, 100),
    disc(downward('#FFFBE6', '#FFD27E'), 188, 542, 40),
    rect(downward('#7C7FA3', [0.25, '#2D5F8C'], '#082B50'), 0, 550, WIDTH, 200),
    glow('#FFB879', 0.55, 188, 590, 80, 44),
    times(46, (row) => {
      const depth = row / 46;
      const y = 552 + depth ** 1.6 * 150;
      return [
        faded(
          1 - depth * 0.85,
          disc('#FFDFA0', 188 + random(-1, 1) * (10 + depth * 44), y, random(10, 36), 0.6 + depth),
        ),
        disc('#A9C8E526', random(0, WIDTH), y, random(20, 50), 0.5 + depth),
      ];
    }),
    shape('#20365C', 'M296 561h30l-5 5h-21ZM310 559V524Q322 540 324 559ZM308 559V532L297 559Z'),
    bird('#E8F1FA', 74, 318, 0.8, -6),
    bird('#E8F1FA', 100, 308, 0.55, 8),
    blur(2.5, disc('#F5B5A855', 330, 420, 90, 5), disc('#F5B5A844', 30, 402, 80, 4)),
    bird('#2C3E6B', 70, 478, 0.9),
    bird('#2C3E6B', 98, 464, 0.6, 10),
  ],
};

const CrescentImage: Theme = {
  cardTop: 70,
  draw: (random) => [
    backdrop('#080D33', [0.45, '#1B2569'], [0.7, '#4B3C8F'], [0.82, '#A5629B'], '#A5629B'),
    specks(random, 130, 520),
    glow('#8E9BFF', 0.4, 188, 190, 170),
    place(
      188,
      190,
      1,
      -28,
      shape(diagonal('#FFF8DC', '#FFC96B'), 'M42-56A70 70 0 1 0 42 56A60 60 0 1 1 42-56Z'),
    ),
    brightStar('#FFE9B0', 216, 174, 14),
    shape(downward('#3B3583', '#4B3C8F00'), hill(416, 440, 500, 520, 470, 428, 440)),
    brightStar('#FFE9B0', 20, 340, 6),
    brightStar('#FFE9B0', 352, 392, 7),
    brightStar('#FFFFFF', 312, 96, 5),
    shape(downward('#6B4A9B', '#2F2569'), hill(600, 566, 590, 604, 572)),
    shape(downward('#7A55A3', '#30246B'), 'M-5 680Q150 660 268 600Q320 630 380 640V750H-5Z'),
    shape('#2B2164', 'M268 600Q236 640 276 668T250 750H380V640Q320 630 268 600Z'),
    shape(downward('#4A3688', '#1A1549'), 'M-5 680Q40 668 84 648Q200 716 380 716V750H-5Z'),
    shape('#161241', 'M84 648Q104 684 70 704T80 750H-5V680Q40 668 84 648Z'),
  ],
};

const PIXEL = 7.5;
/** Fills the pixels at the "#" of the rows. */
const sprite = (color: string, left: number, top: number, ...rows: string[]) =>
  rows.map((row, y) =>
    [...row].map(
      (mark, x) => mark === '#' && rect(color, (left + x) * PIXEL, (top + y) * PIXEL, PIXEL, PIXEL),
    ),
  );
const pixelCloud = (color: string, left: number, top: number) =>
  sprite(color, left, top, '    ###', '   ##### ##', ' ###########', '##############');
const pixelRidge = (color: string, heightAt: (column: number) => number) =>
  times(50, (column) => rect(color, column * PIXEL, Math.round(heightAt(column)) * PIXEL, PIXEL, 750));

const PixelImage: Theme = {
  cardTop: 360,
  draw: (random) => [
    times(12, (band) => {
      const color = blend(band / 11, '#1A1558', '#2A2384', '#3D32A8', '#5B39B8', '#A044B0', '#FF8A86');
      return [
        rect(color, 0, band * 7 * PIXEL, WIDTH, 750),
        times(25, (index) => rect(color, index * 2 * PIXEL, (band * 7 - 1) * PIXEL, PIXEL, PIXEL)),
      ];
    }),
    times(18, () =>
      rect(
        '#FFFFFFaa',
        Math.floor(random(0, 50)) * PIXEL,
        Math.floor(random(9, 38)) * PIXEL,
        PIXEL / 2,
        PIXEL / 2,
      ),
    ),
    sprite('#FFE58A', 9, 16, ' #', '###', ' #'),
    sprite('#FF7BAC', 35, 19, ' ## ##', '#######', '#######', ' #####', '  ###', '   #'),
    times(16, (row) => {
      const half = Math.round(Math.sqrt(64 - (row - 7.5) ** 2));
      return rect(
        blend(row / 15, '#FFF3A6', '#FFA35C'),
        (25 - half) * PIXEL,
        (66 + row) * PIXEL,
        2 * half * PIXEL,
        PIXEL,
      );
    }),
    pixelCloud('#7358D1', -5, 39),
    pixelCloud('#9556CC', 40, 55),
    pixelCloud('#FFB3C1', 1, 64),
    pixelRidge('#5B2E9B', (column) =>
      Math.min(72 + Math.abs(column - 7) * 0.8, 69 + Math.abs(column - 42) * 0.9, 82),
    ),
    pixelRidge('#2E9E8B', (column) => 85 + 2 * Math.sin(column / 5)),
    pixelRidge('#17696F', (column) => 87 + 2 * Math.sin(column / 5)),
    pixelRidge('#113F58', (column) => 92 + 1.5 * Math.cos(column / 4)),
    [
      [5, 80],
      [39, 80],
    ].map(([x, y]) => sprite('#113F58', x!, y!, '  #', ' ###', ' ###', '#####', '#####', '  #', '  #')),
  ],
};

const ARCH = 'M238 262V150a46 46 0 0 1 92 0V262Z';

const StairsImage: Theme = {
  cardTop: 90,
  draw: () => [
    backdrop('#A8462F', '#B5523A', '#8F3829'),
    shape('#FFC59A14', 'M375 0H250L-5 330V620Z'),
    place(-9, -3, 1.03, 0, shape('#7C2C22', ARCH)),
    shape(downward('#4FA6B5', '#BFE3D6', '#FFE0AE'), ARCH),
    disc('#FFF6D8', 296, 186, 17),
    bird('#2E6A7C', 268, 150, 0.7),
    // Two flights that turn on a landing at the left edge.
    times(12, (step) => {
      const [x, y] = [226 - step * 22, 262 + step * 15];
      return [
        rect(blend(step / 11, '#8C3527', '#782A22'), x, y, 400, 500),
        rect(blend(step / 4, '#FFD2A1', '#C96B49'), x, y, step ? 24 : 160, 4),
      ];
    }),
    shape('#4D191A55', 'M-5 470H30L330 750H-5Z'),
    times(11, (step) => {
      const [x, y] = [44 + step * 30, 500 + step * 22];
      return [
        rect(blend(step / 10, '#D0714B', '#9C402E'), -5, y, x, 260),
        rect(blend(step / 10, '#FFD2A1', '#E08A5E'), x - 37, y, 32, 5),
      ];
    }),
    place(306, 662, 0.5, -22, sprig(POINTED_LEAF, ['#35604F', '#4C7D5F'], 9)),
    place(310, 662, 0.62, 0, sprig(POINTED_LEAF, ['#4C7D5F', '#6C9A6E'], 9)),
    shape('#F2C89B', 'M290 660h36l-5 38h-26Z'),
    rect('#A5462F', 284, 698, 100, 60),
    rect('#E08A5E', 284, 698, 100, 5),
  ],
};

export const landscapes = {
  AffirmationsImage,
  CityImage,
  ConfidanceImage,
  SolitudeImage,
  HorizonImage,
  CrescentImage,
  PixelImage,
  StairsImage,
};
