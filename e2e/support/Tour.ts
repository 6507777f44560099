import { expect, type Locator, type Page } from '@playwright/test';

import ar from '../../src/localization/tables/ar';
import en from '../../src/localization/tables/en';

const TITLES = {
  welcome: 'walkthrough_start_title_text',
  discover: 'walkthrough_discover_title_text',
  routines: 'walkthrough_preset_title_text',
  article: 'walkthrough_newRoutine_title_text',
  save: 'walkthrough_saveRoutine_title_text',
  swipe: 'walkthrough_editHabit_title_text',
  calendar: 'walkthrough_calendar_title_text',
  thanks: 'walkthrough_thanks_title_text',
} as const;

export type Step = keyof typeof TITLES;
export const STEPS = Object.keys(TITLES) as Step[];

/** Steps follow each other after pauses, requests and confetti. */
const STEP_TIMEOUT_MS = 20_000;

/** The first-run tour on a page, as the user sees it. */
export class Tour {
  readonly texts;
  readonly overlay: Locator;

  constructor(
    private readonly page: Page,
    locale = 'en',
  ) {
    this.texts = locale === 'ar' ? ar : en;
    this.overlay = page.getByTestId('walkthrough');
  }

  async see(step: Step): Promise<Locator> {
    const dialog = this.overlay.getByRole('dialog', { name: this.texts[TITLES[step]] });
    await expect(dialog).toBeVisible({ timeout: STEP_TIMEOUT_MS });
    return dialog;
  }

  /** The bounds of the hole in the overlay, on the page. */
  cutOut() {
    return this.overlay.getByTestId('walkthroughCutOut').evaluate((path: SVGPathElement) => {
      const hole = path.cloneNode() as SVGPathElement;
      hole.setAttribute('d', path.getAttribute('d')!.split('z')[1]!);
      path.after(hole);
      const { x, y, width, height } = hole.getBoundingClientRect();
      hole.remove();
      return { x, y, width, height };
    });
  }

  /** Taps the target of the step. */
  async pass(step: Step): Promise<void> {
    const dialog = await this.see(step);
    if (step === 'routines') await this.page.getByTestId('categoryCards').getByRole('button').first().click();
    else await dialog.getByRole('button').first().click();
  }

  /** Passes all steps before this one. */
  async goTo(step: Step): Promise<Locator> {
    for (const earlier of STEPS.slice(0, STEPS.indexOf(step))) await this.pass(earlier);
    return this.see(step);
  }
}
