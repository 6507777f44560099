import { expect, test, type Locator, type Page } from '@playwright/test';

import { openGallery } from './gallery';

const press = async (page: Page, ...keys: string[]) => {
  for (const key of keys) await page.keyboard.press(key);
};

test('choices are made by keyboard', async ({ page }) => {
  await openGallery(page, 'choices');
  const radio = (name: string) => page.getByRole('radio', { name });
  const checkbox = (name: string) => page.getByRole('checkbox', { name, exact: true });

  await radio('Morning').focus();
  await press(page, 'ArrowDown', 'ArrowDown');
  await expect(radio('Evening')).toBeChecked(); // over the disabled one
  await press(page, 'ArrowDown');
  await expect(radio('Morning')).toBeChecked();

  await page.getByRole('group').getByRole('checkbox', { name: 'Evening' }).focus();
  await press(page, 'Space');
  await expect(page.getByRole('group').getByRole('checkbox', { checked: true })).toHaveText([
    /Noon/,
    'Evening',
  ]);
  await press(page, 'Enter');
  await expect(page.getByRole('group').getByRole('checkbox', { checked: true })).toHaveText([/Noon/]);

  const reminders = page.getByRole('switch', { name: 'Reminders' });
  await reminders.focus();
  await press(page, 'Space');
  await expect(reminders).not.toBeChecked();

  await radio('Week').focus();
  await press(page, 'ArrowRight');
  await expect(radio('Month')).toBeChecked();

  await checkbox('Happy').focus();
  await press(page, 'Space');
  await expect(checkbox('Happy')).toBeChecked();
  await expect(checkbox('Calm')).toBeChecked();
});

test('the Tab key stops once at a radio group, at the chosen answer', async ({ page }) => {
  await openGallery(page, 'choices');
  const groupOfFocus = () =>
    page.evaluate(() => document.activeElement!.closest('[role=radiogroup]')?.textContent);
  const evening = page.getByRole('radio', { name: 'Evening' });
  await evening.click();
  await expect(evening).toBeChecked();
  await page.getByRole('radio', { name: 'Morning' }).focus();
  const group = await groupOfFocus();
  await press(page, 'Tab');
  await expect.poll(groupOfFocus).not.toBe(group);
  await press(page, 'Shift+Tab');
  await expect(evening).toBeFocused();
  await press(page, 'Shift+Tab');
  await expect.poll(groupOfFocus).not.toBe(group);
});

test('a disabled row reports no press', async ({ page }) => {
  await openGallery(page, 'choices');
  const row = page.getByRole('checkbox', { name: 'Disabled checkbox' });
  await expect(row).toBeDisabled();
  await row.click({ force: true });
  await row.focus();
  await press(page, 'Space', 'Enter');
  await expect(page.getByText('Row presses: 0')).toBeVisible();
});

test('a busy button keeps its size and does nothing', async ({ page }) => {
  await openGallery(page, 'buttons');
  const save = page.getByRole('button', { name: 'Save' });
  const [idle, loading, disabled] = [save.nth(0), save.nth(1), save.nth(2)];
  const sizeOf = async (button: Locator) => {
    const { width, height } = (await button.boundingBox())!;
    return { width, height };
  };
  await idle.waitFor();
  expect(await sizeOf(loading)).toEqual(await sizeOf(idle));
  await loading.click();
  await disabled.click({ force: true });
  await expect(page.getByText('Presses: 0')).toBeVisible();
  await idle.click();
  await expect(page.getByText('Presses: 1')).toBeVisible();
});

test('text fields show a password on demand, and take a text from outside', async ({ page }) => {
  await openGallery(page, 'inputs');
  const password = page.getByRole('textbox', { name: 'Password', exact: true });
  const field = page.locator('input[type=password]').first();
  await expect(field).toHaveValue('secret beaver');
  await page.getByRole('button', { name: 'Show password' }).first().click();
  await expect(password).not.toHaveAttribute('type', 'password');
  await page.getByRole('button', { name: 'Hide password' }).click();
  await expect(field).toHaveAccessibleName('Password');

  await page.getByRole('button', { name: 'Fill and focus' }).click();
  await page.keyboard.type(' water and tea');
  const note = page.getByPlaceholder('At most ten letters');
  await expect(note).toHaveValue('Drink wate');
  await expect(page.getByText('Heard: Drink wate')).toBeVisible();

  await expect(page.getByRole('textbox', { name: 'Disabled' }).first()).not.toBeEditable();
});
