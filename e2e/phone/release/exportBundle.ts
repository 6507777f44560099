import { mkdirSync, readFileSync } from 'node:fs';
import { join } from 'node:path';

import { buildHermesBundleAsync } from '@expo/metro-config/build/serializer/exportHermes';

import { runBundler } from '../../../scripts/lib/build.mjs';
import { root } from '../../../scripts/lib/run.mjs';

export type System = 'android' | 'ios';

const folderOf = (system: System) => join(root, 'dist/phones', system);
/** Lists the packages in the bundle. */
export const packagesFile = (system: System) => join(folderOf(system), 'packages.json');

/**
 * Makes the bundle of a release with the command that Gradle and Xcode run, checks that Hermes compiles it, and
 * returns its code.
 */
export async function exportBundle(system: System): Promise<string> {
  const folder = folderOf(system);
  const file = join(folder, 'index.bundle');
  mkdirSync(folder, { recursive: true });
  const options = {
    '--platform': system,
    '--entry-file': 'index.ts',
    '--dev': 'false',
    '--minify': 'false',
    '--bundle-output': file,
    '--assets-dest': folder,
  };
  const { code, output } = await runBundler(['export:embed', ...Object.entries(options).flat()], {
    // The address that the app uses comes from the native project. See `expoModules.ts`.
    env: {
      EXPO_PUBLIC_SERVER_URL: 'https://orlenta.example',
      NODE_ENV: 'production',
      BUNDLED_PACKAGES: packagesFile(system),
    },
  });
  if (code !== 0) throw new Error(output);
  const bundle = readFileSync(file, 'utf8');
  // `minify` would also let Hermes optimise, which takes half a minute and finds no further fault.
  await buildHermesBundleAsync({ projectRoot: root, filename: file, code: bundle, map: null, minify: false });
  return bundle;
}
