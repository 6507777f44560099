import { Person } from '../e2e/support/Person';
import { type Figure, median } from './figure';
import { PHONE, withApp } from './withApp';

const HABITS = 200;
const TICKS = 15;

/** What happens between the press on a habit's check and the frame that shows it. */
export const measureTick = () =>
  withApp(async (server, browser): Promise<Figure[]> => {
    const page = await browser.newPage(PHONE);
    const person = await Person.signUp(server.url);
    const titles = Array.from({ length: HABITS }, (_, index) => `Habit ${index}`);
    await person.addHabits(...titles.slice(0, HABITS / 2));
    await person.addHabits(...titles.slice(HABITS / 2));
    await person.openApp(page);

    const session = await page.context().newCDPSession(page);
    // CPU time, not wall-clock time: other programs on the computer do not count.
    await session.send('Performance.enable', { timeDomain: 'threadTicks' });
    const scriptTime = async () => {
      const { metrics } = await session.send('Performance.getMetrics');
      return metrics.find(({ name }) => name === 'ScriptDuration')!.value * 1000;
    };

    const frames: number[] = [];
    const scripts: number[] = [];
    for (let tick = 0; tick < TICKS; tick++) {
      const openHabit = await page.getByRole('checkbox', { checked: false }).first().elementHandle();
      // Until the cards have moved and the list has come back from the server.
      await page.waitForTimeout(1000);
      const before = await scriptTime();
      frames.push(
        await openHabit!.evaluate(async (check) => {
          let count = 0;
          (check as HTMLElement).click();
          while (check.ariaChecked !== 'true') {
            await new Promise(requestAnimationFrame);
            count++;
          }
          return count;
        }),
      );
      scripts.push((await scriptTime()) - before);
    }
    const habits = `with ${HABITS} habits on the day`;
    return [
      { what: `Tick to repaint ${habits}`, value: median(frames), unit: 'frames', atMost: 1 },
      { what: `Script of a tick ${habits}`, value: median(scripts), unit: 'ms', atMost: 16 },
    ];
  });
