// Writes the pictures of the brand from its drawings: `node drawing/brand.mjs`
import { readFile, writeFile } from 'node:fs/promises';
import { fileURLToPath } from 'node:url';

import { chromium } from '@playwright/test';
import { format, resolveConfig } from 'prettier';

import { findChromium } from '../scripts/lib/chromium.mjs';
import { isChecking, writeGenerated } from '../scripts/lib/writeGenerated.mjs';

const root = new URL('../', import.meta.url);
const here = new URL('src/startup/SplashScreen/assets/', root);
const icon = await readFile(new URL('OrlentaIcon.svg', here), 'utf8');
const foreground = await readFile(new URL('OrlentaIconForeground.svg', here), 'utf8');
const wordmark = await readFile(new URL('OrlentaText.svg', here), 'utf8');

const images = new URL('src/assets/images/', root);
const readImage = (name) => readFile(new URL(`${name}.svg`, images), 'utf8');
const square = (drawing, side, file) => ({ drawing, width: side, height: side, file });

const pictures = [
  { drawing: icon, width: 360, height: 360, file: new URL('images/OrlentaIcon.webp', here) },
  { drawing: wordmark, width: 402, height: 78, file: new URL('images/OrlentaText.webp', here) },
  {
    drawing: foreground,
    width: 1024,
    height: 1024,
    file: new URL('src/assets/images/appIconForeground.png', root),
  },
  { drawing: icon, width: 32, height: 32, file: new URL('public/favicon.ico', root) },
  square(await readImage('appIconXmasForeground'), 1024, new URL('appIconXmasForeground.png', images)),
  square(await readImage('appIconXmas'), 32, new URL('public/faviconXmas.ico', root)),
  square(await readImage('notificationIcon'), 96, new URL('native/notificationIcon.png', root)),
  square(icon, 192, new URL('public/notificationIcon.png', root)),
  square(icon, 512, new URL('public/appIcon.png', root)),
];

const appIcons = { appIcon: icon, appIconXmas: await readImage('appIconXmas') };

/** Runs in the browser. */
async function paint({ drawing, width, height, type }) {
  const image = new Image();
  image.src = `data:image/svg+xml,${encodeURIComponent(drawing)}`;
  await image.decode();
  const canvas = Object.assign(document.createElement('canvas'), { width, height });
  canvas.getContext('2d').drawImage(image, 0, 0, width, height);
  return canvas.toDataURL(type, 0.95).split(',')[1];
}

/** An icon file with one picture: directory, its one entry, then the PNG. */
function iconFile(png, side) {
  const head = Buffer.alloc(22);
  head.writeUInt16LE(1, 2);
  head.writeUInt16LE(1, 4);
  head.writeUInt8(side, 6);
  head.writeUInt8(side, 7);
  head.writeUInt16LE(1, 10);
  head.writeUInt16LE(32, 12);
  head.writeUInt32LE(png.length, 14);
  head.writeUInt32LE(head.length, 18);
  return Buffer.concat([head, png]);
}

async function paintPictures() {
  const browser = await chromium.launch({ executablePath: findChromium(), args: ['--no-sandbox'] });
  const canvasPage = await browser.newPage();
  for (const { file, ...picture } of pictures) {
    const type = file.pathname.endsWith('.webp') ? 'image/webp' : 'image/png';
    const painted = Buffer.from(await canvasPage.evaluate(paint, { ...picture, type }), 'base64');
    await writeFile(file, file.pathname.endsWith('.ico') ? iconFile(painted, picture.width) : painted);
  }

  // Apple's store refuses an app icon with an alpha channel. A canvas always writes one, and a screenshot does not.
  await canvasPage.setViewportSize({ width: 1024, height: 1024 });
  for (const [name, drawing] of Object.entries(appIcons)) {
    await canvasPage.setContent(`<style>body { margin: 0 }</style>${drawing}`);
    await canvasPage.screenshot({ path: fileURLToPath(new URL(`${name}.png`, images)) });
  }
  await browser.close();
}
if (!isChecking) await paintPictures();

// The page shows the same splash before any script has run.
const page = new URL('public/index.html', root);
const inPage = (drawing) => drawing.replace(/ xmlns="[^"]*"/, '');
const html = (await readFile(page, 'utf8')).replace(
  /(<!-- splash -->)[^]*(<!-- \/splash -->)/,
  `$1${inPage(icon)}${inPage(wordmark)}$2`,
);
const options = await resolveConfig(page);
writeGenerated(fileURLToPath(page), await format(html, { ...options, parser: 'html' }));
