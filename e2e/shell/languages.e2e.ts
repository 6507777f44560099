import { expect, type Page } from '@playwright/test';

import { reflect } from '../support/journal';
import { test } from '../support/test';

/** The first button of the app in a language, and the font that must draw it. */
const CASES = [
  { locale: 'ar', direction: 'rtl', start: 'ابدأ الآن', font: /Almarai/ },
  { locale: 'he', direction: 'rtl', start: 'מתחילים', font: /Heebo/ },
  { locale: 'ru', direction: 'ltr', start: 'Начать', font: /Inter/ },
  // Japanese fonts must be requested before `system-ui`, which can be a Chinese font.
  { locale: 'ja', direction: 'ltr', start: '始める', font: /"Hiragino Sans", .*JP.*, system-ui/ },
];

/** The fonts that the app asks for. A system without them draws the text in another one. */
const requestedFonts = (page: Page, text: string): Promise<string> =>
  page.getByText(text, { exact: true }).evaluate((element) => getComputedStyle(element).fontFamily);

/** The font that the browser really used for most of the text. */
async function renderedFont(page: Page, text: string): Promise<string | undefined> {
  await page.getByText(text, { exact: true }).evaluate((element) => (element.id = 'measured'));
  const session = await page.context().newCDPSession(page);
  await session.send('DOM.enable');
  await session.send('CSS.enable');
  const { root } = await session.send('DOM.getDocument');
  const { nodeId } = await session.send('DOM.querySelector', { nodeId: root.nodeId, selector: '#measured' });
  const { fonts } = await session.send('CSS.getPlatformFontsForNode', { nodeId });
  return fonts.sort((a, b) => b.glyphCount - a.glyphCount)[0]?.familyName;
}

for (const { locale, direction, start, font } of CASES) {
  test.describe(locale, () => {
    test.use({ locale });

    test('starts in the language, in a font for it, and downloads no other language', async ({ page }) => {
      const downloaded = new Set<string>();
      page.on('request', (request) => {
        const language = /\/([a-z]{2})-[\da-f]+\.js$/.exec(request.url())?.[1];
        if (language) downloaded.add(language);
      });
      await page.goto('/');

      await expect(page.getByRole('button', { name: start })).toBeVisible();
      await expect(page.locator('html')).toHaveAttribute('dir', direction);
      // The app ships no Japanese font, so the machine may have none either.
      const readFont = locale === 'ja' ? requestedFonts : renderedFont;
      await expect.poll(() => readFont(page, start)).toMatch(font);
      expect([...downloaded]).toEqual([locale]);
    });
  });
}

test.describe('on a small phone', () => {
  test.use({ locale: 'ru', viewport: { width: 320, height: 568 } });

  test('long names fit into tabs, rows and cards', async ({ page, ann }) => {
    await ann.addHabits('Passar tempo com alguém especial');
    await reflect(ann, new Date().toISOString(), { mood: ['0'] });
    await ann.openApp(page);
    const sizeOf = (name: string) =>
      page.getByText(name, { exact: true }).evaluate((text) => getComputedStyle(text).fontSize);
    const isCut = (name: string) =>
      page.getByText(name, { exact: true }).evaluate((text) => text.scrollWidth > text.clientWidth);
    await expect.poll(() => isCut('Passar tempo com alguém especial')).toBe(false);
    await expect.poll(async () => (await sizeOf('ОБНАРУЖИТЬ')) === (await sizeOf('ПРОФИЛЬ'))).toBe(true);

    await page.getByRole('tab', { name: 'КАЛЕНДАРЬ' }).click();
    const head = page.getByText('Настроение', { exact: true }).locator('..');
    await expect.poll(() => head.evaluate((row) => row.scrollWidth - row.clientWidth)).toBe(0);
  });
});
