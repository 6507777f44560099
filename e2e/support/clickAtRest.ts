import { expect, type Locator } from '@playwright/test';

export async function waitForRest(control: Locator): Promise<void> {
  let place: string | undefined;
  const isAtRest = async () => {
    const earlier = place;
    place = JSON.stringify(await control.boundingBox());
    return place !== 'null' && place === earlier;
  };
  await expect.poll(isAtRest, { intervals: [200] }).toBe(true);
}

/** On a busy machine a screen that slides in can pause for two frames, after which `click` alone would press too early. */
export async function clickAtRest(control: Locator): Promise<void> {
  await waitForRest(control);
  await control.click();
}
