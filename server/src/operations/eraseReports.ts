import { blank, forEachLine, type Place } from './reportFile';

/** As an event names its user, or a crash report among its attributes. In a quoted text the quotes are escaped. */
const USER = /"userId"(?::|,"data":)"([^"]+)"/;

/** Some channels name no user, and nothing that is reported before a sign-in does. */
export const userOf = (report: string): string | undefined => USER.exec(report)?.[1];

/** The last field of every line. Events may have a parameter of the same name. */
const deviceOf = (line: string): string => line.slice(line.lastIndexOf('"deviceId":'));

/**
 * Erases these users' reports from the files, which are in order. A report that names nobody belongs to the latest user
 * of its device, or to the first one.
 */
export async function eraseReports(paths: string[], userIds: ReadonlySet<string>): Promise<void> {
  const devices = new Set<string>();
  for (const path of paths)
    await forEachLine(
      path,
      [...userIds],
      (line) => userIds.has(userOf(line) ?? '') && devices.add(deviceOf(line)),
    );
  if (devices.size === 0) return;

  const latestUsers = new Map<string, string>();
  const unnamed = new Map<string, Place[]>(paths.map((path) => [path, []]));
  const named = new Map<string, Place[]>(paths.map((path) => [path, []]));
  for (const path of paths) {
    await forEachLine(path, [...devices], (line, place) => {
      const device = deviceOf(line);
      if (!devices.has(device)) return;
      const own = userOf(line);
      const user = own ?? latestUsers.get(device);
      if (own) latestUsers.set(device, own);
      if (user === undefined || userIds.has(user)) (own ? named : unnamed).get(path)!.push(place);
    });
  }
  // In this order, because after a crash in between the others can only be found by those that name the user.
  for (const places of [unnamed, named]) for (const path of paths) await blank(path, places.get(path)!);
}
