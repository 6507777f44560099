import { cp, mkdtemp, readFile, rm, symlink, writeFile } from 'node:fs/promises';
import { tmpdir } from 'node:os';
import { join } from 'node:path';

import plist from '@expo/plist';

import { root } from '../scripts/lib/run.mjs';
import { linkedPackages } from './linkedPackages';
import { npx, type Settings } from './npx';

/** Prebuild rewrites `package.json`, and a plugin refuses linked icons, so these are copied. The rest is linked. */
const FILES = ['package.json', 'app.json', 'app.config.js', 'react-native.config.js', 'native'];
const FOLDERS = ['node_modules', 'modules', 'src', 'lumetra', 'platform', 'contract'];

const USE_DOTENV = { EXPO_NO_DOTENV: '0' };

const permissionTags = (manifest: string) =>
  [
    ...manifest.replace(/<!--[^]*?-->/g, '').matchAll(/<uses-permission[^>]*android:name="([^"]+)"[^>]*>/g),
  ].map(([tag, name]) => ({
    name: name!.replace('android.permission.', ''),
    isRemoved: tag.includes('"remove"'),
  }));

/** Gradle merges the manifests of all linked libraries into the app's. */
async function libraryManifests(): Promise<string[]> {
  const outputs = await Promise.all(
    ['resolve', 'react-native-config'].map((command) =>
      npx(['expo-modules-autolinking', command, '--platform', 'android', '--json'], {}),
    ),
  );
  const folders = outputs.flatMap(({ stdout }) => [...stdout.matchAll(/"sourceDir":("[^"]+")/g)]);
  return Promise.all(
    folders.map(([, folder]) =>
      readFile(join(JSON.parse(folder!), 'src/main/AndroidManifest.xml'), 'utf8').catch(() => ''),
    ),
  );
}

let libraries: Promise<string[]> | undefined;

/** Generates both native projects in a temporary folder, for reading. `remove` deletes them. */
export async function generateProjects(settings: Settings) {
  const folder = await mkdtemp(join(tmpdir(), 'orlenta-native-'));
  const remove = () => rm(folder, { recursive: true });
  const read = (path: string, encoding: 'utf8' | 'latin1' = 'utf8') => readFile(join(folder, path), encoding);
  try {
    for (const name of FILES) await cp(join(root, name), join(folder, name), { recursive: true });
    for (const name of FOLDERS) await symlink(join(root, name), join(folder, name));
    const lines = Object.entries(settings).map(([name, value]) => `${name}=${value}\n`);
    await writeFile(join(folder, '.env'), lines.join(''));
    await npx(['expo', 'prebuild', '--no-install'], USE_DOTENV, folder);
  } catch (error) {
    await remove();
    throw error;
  }

  const [, excluded] = /use_expo_modules!\(exclude: (.*)\)/.exec(await read('ios/Podfile'))!;
  const manifest = await read('android/app/src/main/AndroidManifest.xml');
  const removed = permissionTags(manifest).flatMap(({ name, isRemoved }) => (isRemoved ? [name] : []));
  const requested = [manifest, ...(await (libraries ??= libraryManifests()))].flatMap(permissionTags);
  return {
    read,
    remove,
    manifest,
    /** What the installed Android app asks for, without the `android.permission.` prefix. */
    permissions: [...new Set(requested.map(({ name }) => name))].filter((name) => !removed.includes(name)),
    infoPlist: plist.parse(await read('ios/Orlenta/Info.plist')),
    linkedPackages: (system: 'android' | 'ios') =>
      linkedPackages(system, { folder, settings: USE_DOTENV, excluded: JSON.parse(excluded!) }),
  };
}

export type NativeProjects = Awaited<ReturnType<typeof generateProjects>>;
