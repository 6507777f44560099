import AxeBuilder from '@axe-core/playwright';
import { expect, type Page } from '@playwright/test';

/** Fails on any critical or serious axe finding on the page. Contrast is left out: the palette is fixed. */
export async function expectAccessible(page: Page): Promise<void> {
  const axe = new AxeBuilder({ page }).disableRules('color-contrast');
  const { violations } = await axe.analyze();
  const findings = violations
    .filter(({ impact }) => impact === 'critical' || impact === 'serious')
    .flatMap(({ id, nodes }) => nodes.map(({ html }) => `${id}: ${html.slice(0, 200)}`));
  expect(findings).toEqual([]);
}
