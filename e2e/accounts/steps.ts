import { expect, type Page } from '@playwright/test';

export const button = (page: Page, name: string | RegExp) => page.getByRole('button', { name, exact: true });

/** Screens beneath the front one stay in the page, so of several fields the last is the visible one. */
export const field = (page: Page, label: string) => page.getByLabel(label, { exact: true }).last();

export async function fill(page: Page, texts: Record<string, string>): Promise<void> {
  for (const [label, text] of Object.entries(texts)) await field(page, label).fill(text);
}

/** Makes the back end refuse the next request to a path, with this text or without any. */
export const refuseOnce = (page: Page, path: string, errorMessage?: string) =>
  page.route(`**${path}`, (route) => route.fulfill({ status: 400, json: { errorMessage } }), { times: 1 });

/** A toast must leave the title and the buttons beside it free. */
export async function expectToastBelowHeader(page: Page, control = 'Back'): Promise<void> {
  const { y, height } = (await button(page, control).last().boundingBox())!;
  const toast = page.getByTestId('toasterInnerContainer');
  await expect.poll(async () => (await toast.boundingBox())?.y).toBeGreaterThan(y + height);
}
