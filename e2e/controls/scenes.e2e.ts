import { expect, test } from '@playwright/test';

import { openGallery } from './gallery';

/** Runs in the page: paints a picture with a margin around its frame and reads the pixels. */
async function inspect(svg: SVGSVGElement) {
  const MARGIN = 20;
  const { width, height } = svg.viewBox.baseVal;
  const canvas = new OffscreenCanvas(width + 2 * MARGIN, height + 2 * MARGIN);
  const copy = svg.cloneNode(true) as SVGSVGElement;
  copy.setAttribute('viewBox', `${-MARGIN} ${-MARGIN} ${canvas.width} ${canvas.height}`);
  copy.setAttribute('width', String(canvas.width));
  copy.setAttribute('height', String(canvas.height));
  const image = new Image();
  image.src = `data:image/svg+xml,${encodeURIComponent(new XMLSerializer().serializeToString(copy))}`;
  await image.decode();
  const context = canvas.getContext('2d')!;
  context.drawImage(image, 0, 0);

  const pixels = (x: number, y: number, across: number, down: number) => [
    ...new Uint32Array(context.getImageData(MARGIN + x, MARGIN + y, across, down).data.buffer),
  ];
  const inside = pixels(0, 0, width, height);
  const painted = pixels(-MARGIN, -MARGIN, canvas.width, canvas.height).filter(Boolean);
  return {
    pixelsOutside: painted.length - inside.filter(Boolean).length,
    fillsFrame: inside.every(Boolean),
    colorsUnderTitle: new Set(pixels(0, 0, 178, height)).size,
  };
}

test('no scene leaks out of its frame, and the strips leave room for the title', async ({ page }) => {
  await openGallery(page, 'scenes');
  const scenes = page.locator('[data-testid]:has(> svg path)');
  await expect(scenes).toHaveCount(12 + 12 + 7);

  for (const scene of await scenes.all()) {
    const name = (await scene.getAttribute('data-testid'))!;
    const isOnboarding = name.includes('Illustrat');
    const isStrip = !isOnboarding && !name.endsWith('Background');
    expect.soft(await scene.locator('svg').evaluate(inspect), name).toMatchObject({
      pixelsOutside: 0,
      fillsFrame: !isOnboarding,
      ...(isStrip && { colorsUnderTitle: 1 }),
    });
  }
});
