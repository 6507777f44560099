import { measureControls } from './controls';
import type { Figure } from './figure';
import { measureServer } from './server';
import { measureStart } from './start';
import { measureStories } from './stories';
import { measureTick } from './tick';

const measurements: (() => Promise<Figure[]>)[] = [
  measureStart,
  measureTick,
  measureControls,
  measureStories,
  measureServer,
];

let kept = true;
for (const measure of measurements) {
  for (const { what, value, unit, atMost } of await measure()) {
    const holds = value <= atMost;
    kept &&= holds;
    console.log(`${holds ? '✓' : '✗'} ${what}: ${value.toFixed(1)} ${unit} (at most ${atMost})`);
  }
}
process.exit(kept ? 0 : 1);
