import { measureCalendar } from './calendar';
import { measureControls } from './controls';
import type { Figure } from './figure';
import { measureNeighbours } from './neighbours';
import { measureServer } from './server';
import { measureStart } from './start';
import { measureStories } from './stories';
import { measureTick } from './tick';

const measurements: (() => Promise<Figure[]>)[] = [
  measureStart,
  measureTick,
  measureCalendar,
  measureControls,
  measureStories,
  measureServer,
  measureNeighbours,
];

/** `npm run bench -- start tick` runs only the measurements whose names contain these words. */
const words = process.argv.slice(2);
const isChosen = ({ name }: { name: string }) =>
  !words.length || words.some((word) => name.toLowerCase().includes(word));

let kept = true;
for (const measure of measurements.filter(isChosen)) {
  for (const { what, value, unit, atMost } of await measure()) {
    const holds = value <= atMost;
    kept &&= holds;
    console.log(`${holds ? '✓' : '✗'} ${what}: ${value.toFixed(1)} ${unit} (at most ${atMost})`);
  }
}
process.exit(kept ? 0 : 1);
