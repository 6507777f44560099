import { eraseLines } from './reportFile';

/** As an event names its user, or a crash report among its attributes. In a quoted text the quotes are escaped. */
const USER = /"userId"(?::|,"data":)"([^"]+)"/;

/** Some channels name no user, and nothing that is reported before a sign-in does. */
export const userOf = (report: string): string | undefined => USER.exec(report)?.[1];

/** The last field of every line. Events may have a parameter of the same name. */
const deviceOf = (line: string): string => line.slice(line.lastIndexOf('"deviceId":'));

/** Anybody can name a new device with each report, so only so many are looked at in one go. */
const MAX_DEVICES = 200_000;

/** A part of a text keeps all of it in memory. */
const copyOf = (text: string) => Buffer.from(text, 'latin1').toString('latin1');

/** Returns whether there may be more devices. */
async function eraseSome(
  paths: string[],
  userIds: ReadonlySet<string>,
  signal?: AbortSignal,
): Promise<boolean> {
  async function eraseWith(texts: string[], isErased: (line: string) => boolean) {
    for (const path of paths) await eraseLines(path, texts, isErased, signal);
  }
  /** Each with whether its latest user is one of these. */
  const devices = new Map<string, boolean>();
  await eraseWith([...userIds], (line) => {
    const device = deviceOf(line);
    if (devices.size < MAX_DEVICES && !devices.has(device) && userIds.has(userOf(line) ?? ''))
      devices.set(copyOf(device), true);
    return false;
  });
  if (devices.size === 0) return false;

  // Those that name nobody first, because after a crash in between they can only be found by the others.
  for (const erasesNamed of [false, true]) {
    for (const device of devices.keys()) devices.set(device, true);
    await eraseWith([...devices.keys()], (line) => {
      const device = deviceOf(line);
      const wasTheirs = devices.get(device);
      if (wasTheirs === undefined) return false;
      const user = userOf(line);
      const isTheirs = user === undefined ? wasTheirs : userIds.has(user);
      devices.set(device, isTheirs);
      return isTheirs && erasesNamed === (user !== undefined);
    });
  }
  return devices.size === MAX_DEVICES;
}

/**
 * Erases these users' reports from the files, which are in order. A report that names nobody belongs to the latest user
 * of its device, or to the first one.
 */
export async function eraseReports(...reports: Parameters<typeof eraseSome>): Promise<void> {
  while (await eraseSome(...reports));
}
