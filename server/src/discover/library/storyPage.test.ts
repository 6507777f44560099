import { expect, it } from 'vitest';

import sharp from 'sharp';
import { drawStoryPage } from './storyPage';

const MARGIN = 44;

async function headingOutline(language: string, heading: string): Promise<string> {
  const page = await drawStoryPage({ language, picture: '<svg></svg>', heading, text: '' });
  return /<path[^>]* d="([^"]+)"/.exec(page)![1]!;
}

it('keeps numbers readable and letters joined on a right-to-left page', async () => {
  // Both languages have the same font.
  expect(await headingOutline('he', '10')).toBe(await headingOutline('ja', '10'));
  // The outline begins at the left, with the word that is read last.
  const line = await headingOutline('ar', 'Orlenta سلام');
  expect(line.startsWith(await headingOutline('ar', 'سلام'))).toBe(true);
});

it('writes lines of similar length within the margins', async () => {
  const text = 'Write the task so that it tells you how to begin. Close everything else.';
  const page = await drawStoryPage({ language: 'en', picture: '<svg></svg>', heading: '', text });
  const widths = [...page.matchAll(/matrix\((\S+) [^)]*\)" d="([^"]+)"/g)].map(([, scale, outline]) => {
    const right = Math.max(...[...outline!.matchAll(/[ML]([\d.-]+)/g)].map(([, x]) => Number(x)));
    return right * Number(scale);
  });
  expect(widths).toHaveLength(3);
  expect(Math.max(...widths)).toBeLessThanOrEqual(375 - 2 * MARGIN);
  expect(Math.min(...widths)).toBeGreaterThan(0.6 * Math.max(...widths));
});

const SHAPES = `
  <sodipodi:namedview inkscape:pageopacity="0" />
  <svg:rect style="fill:#ffe680" x="10" width="100" height="100" />
  <svg:path d="M10 50h100" />
  <svg:circle style="fill:#0000ff;stroke:none" cx="110" cy="0" r="20" />`;
const NAMESPACES =
  'xmlns:inkscape="http://www.inkscape.org/namespaces/inkscape" xmlns:sodipodi="http://sodipodi.sourceforge.net/DTD/sodipodi-0.dtd"';
const ROOT = `width="100mm" height="100mm" viewBox="10 0 100 100" inkscape:version="1.3" ${NAMESPACES} stroke="#ff0000" stroke-width="10"`;

it.each([
  [
    'namespaces of its own',
    `<svg ${ROOT} xmlns="http://www.w3.org/2000/svg">${SHAPES.replaceAll('svg:', '')}</svg>`,
  ],
  [
    'a prefix before every element',
    `<svg:svg ${ROOT} xmlns:svg="http://www.w3.org/2000/svg">${SHAPES}</svg:svg>`,
  ],
  [
    'entities for its namespaces',
    `<!DOCTYPE svg [\n<!ENTITY ns_svg "http://www.w3.org/2000/svg">\n]>\n<svg ${ROOT} xmlns="&ns_svg;">${SHAPES.replaceAll('svg:', '')}</svg>`,
  ],
])('shows the picture of a drawing program with %s', async (_case, svg) => {
  const picture = `<?xml version="1.0"?>\n<!-- Created with a drawing program -->\n${svg}`;
  const page = await drawStoryPage({ language: 'en', picture, heading: 'A', text: 'B' });
  const { data, info } = await sharp(Buffer.from(page)).raw().toBuffer({ resolveWithObject: true });
  const colorAt = (x: number, y: number) =>
    data.subarray((y * info.width + x) * info.channels).toString('hex', 0, 3);
  const top = info.height - info.width;
  expect({
    background: colorAt(5, 5),
    'stroke that the root element sets': colorAt(100, top + 187),
    'right edge': colorAt(370, top + 5),
    'beyond the upper edge': colorAt(370, top - 5),
  }).toEqual({
    background: 'ffe680',
    'stroke that the root element sets': 'ff0000',
    'right edge': '0000ff',
    'beyond the upper edge': 'ffe680',
  });
});
