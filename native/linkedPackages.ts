import { npx, type Settings } from './npx';

interface Project {
  settings?: Settings;
  folder?: string;
  /** What the Podfile excludes from Expo's libraries. */
  excluded: string[];
}

/**
 * The packages that Gradle or CocoaPods links. Expo's libraries and those of React Native are found by different
 * commands.
 */
export async function linkedPackages(
  system: 'android' | 'ios',
  { settings = {}, folder, excluded }: Project,
): Promise<string[]> {
  const autolinking = async (command: string, platform: string, ...args: string[]) => {
    const { stdout } = await npx(
      ['expo-modules-autolinking', command, '--platform', platform, '--json', ...args],
      settings,
      folder,
    );
    return JSON.parse(stdout);
  };
  const exclusions = excluded.flatMap((name) => ['--exclude', name]);
  const [{ modules }, { dependencies }] = await Promise.all([
    system === 'ios' ? autolinking('resolve', 'apple', ...exclusions) : autolinking('resolve', 'android'),
    autolinking('react-native-config', system),
  ]);
  return [
    ...modules.map(({ packageName }: { packageName: string }) => packageName),
    ...Object.keys(dependencies),
  ];
}
