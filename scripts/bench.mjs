import { buildGalleryWhenStale, buildWebWhenStale } from './lib/build.mjs';
import { provideChromium } from './lib/chromium.mjs';
import { installPackages } from './lib/install.mjs';
import { run } from './lib/run.mjs';

await installPackages();
await buildWebWhenStale();
await buildGalleryWhenStale();
const env = { CHROMIUM: await provideChromium() };
process.exitCode = (
  await run(process.execPath, ['--import', 'tsx', 'bench/main.mts', ...process.argv.slice(2)], { env })
).code;
