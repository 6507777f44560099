import { circle, cut, dot, fill, line, point, type Drawing } from './parts';

/** A part of the ring that the letter G is bent from. */
const ringPart = (from: number, to: number) =>
  `M${point(from, 9)}A9 9 0 0 1 ${point(to, 9)}L${point(to, 5.4)}A5.4 5.4 0 0 0 ${point(from, 5.4)}z`;
const letterG = [
  fill(ringPart(152, 208)),
  fill(ringPart(208, 315)),
  fill(ringPart(50, 152)),
  fill(`${ringPart(-11, 50)}M12 10.2h8.8v3.6H12z`),
] as const;

const instagram = [
  'M8 4h8a4 4 0 0 1 4 4v8a4 4 0 0 1-4 4H8a4 4 0 0 1-4-4V8a4 4 0 0 1 4-4z',
  circle(12, 12, 3.5),
  dot(16.5, 7.5, 1.2),
];

export const brands = {
  androidMono: [
    [
      fill('M5 10.5a7 7 0 0 1 14 0zM5 12h14v6a2 2 0 0 1-2 2H7a2 2 0 0 1-2-2z'),
      line(1.4, 'M8.5 4.5L7.3 2.5M15.5 4.5l1.2-2'),
      line(2.4, 'M2.5 13v4M21.5 13v4M9 20v1.5M15 20v1.5'),
      cut(circle(9, 7.5, 0.9)),
      cut(circle(15, 7.5, 0.9)),
    ],
  ],
  apple: [
    [
      fill(
        'M12.2 7.2c1-.2 2-1 3.6-1 1.5 0 2.9.7 3.8 2-3.2 1.9-2.7 6.2.7 7.5-.9 2.5-2.6 5.3-4.4 5.3-1.4 0-2-.9-3.7-.9s-2.4.9-3.7.9C6 21 3.2 16.2 3.2 12.3c0-3.8 2.4-6.1 5-6.1 1.5 0 2.8.9 4 1zM11.8 6C11.6 3.8 13.5 1.5 15.7 1.2 16 3.6 14.1 6 11.8 6z',
      ),
    ],
  ],
  facebook: [
    [
      fill(circle(12, 12, 9.6)),
      cut(
        'M10.4 22v-7.4H7.9v-2.9h2.5V9.6c0-2.5 1.5-3.9 3.8-3.9 1.1 0 2.2.2 2.2.2v2.4h-1.2c-1.2 0-1.6.8-1.6 1.6v1.8h2.7l-.4 2.9h-2.3V22z',
      ),
    ],
  ],
  google: [[...letterG]],
  googleColor: letterG.map((part) => [part]),
  instagram: [instagram],
  instagramColor: [
    [fill('M8.4 2.4h7.2a6 6 0 0 1 6 6v7.2a6 6 0 0 1-6 6H8.4a6 6 0 0 1-6-6V8.4a6 6 0 0 1 6-6z')],
    [
      line(1.6, 'M9 6h6a3 3 0 0 1 3 3v6a3 3 0 0 1-3 3H9a3 3 0 0 1-3-3V9a3 3 0 0 1 3-3z'),
      line(1.6, circle(12, 12, 2.8)),
      dot(15.6, 8.4, 0.9),
    ],
  ],
  twitter: [
    [
      fill(
        'M21.5 6.2c-.7.3-1.4.5-2.2.6.8-.5 1.4-1.2 1.7-2.1-.7.4-1.6.8-2.4.9a3.9 3.9 0 0 0-6.7 3.5A11 11 0 0 1 3.8 5a3.9 3.9 0 0 0 1.2 5.2c-.6 0-1.2-.2-1.7-.5a3.9 3.9 0 0 0 3.1 3.9c-.6.2-1.2.2-1.8.1a3.9 3.9 0 0 0 3.6 2.7A7.8 7.8 0 0 1 2.5 18a11 11 0 0 0 17-9.8c.8-.5 1.5-1.2 2-2z',
      ),
    ],
  ],
} satisfies Record<string, Drawing>;

/** The Velora logos have their own grids. */
export const logos = {
  letterV: [[line(5, 'M3.5 4L11 24.5 18.5 4')]],
  velora: [
    [
      line(
        3.2,
        'M2.5 2.5L13 19.5 23.5 2.5M31.5 13.2h13a6.5 6.5 0 1 0-2.2 4.9M53.5 1.8v17.8M62.5 13a6.5 6.5 0 1 0 13 0 6.5 6.5 0 1 0-13 0M85 19.6V6.5M85 13a6.5 6.5 0 0 1 6.5-6.5M101.5 13a6.5 6.5 0 1 0 13 0 6.5 6.5 0 1 0-13 0M114.5 6.5v13.1',
      ),
    ],
  ],
} satisfies Record<string, Drawing>;
