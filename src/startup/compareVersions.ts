const VERSION = /^(\d+(?:\.\d+)*)(?:[-+].*)?$/;

function partsOf(version: string): number[] {
  const [, numbers] = VERSION.exec(version.trim()) ?? [];
  if (!numbers) throw new Error(`Not a version: ${version}`);
  return numbers.split('.').map(Number);
}

/** -1 when `first` is the older one, 1 when it is the newer one. A part that is missing counts as 0. */
export function compareVersions(first: string, second: string): -1 | 0 | 1 {
  const [ours, theirs] = [partsOf(first), partsOf(second)];
  for (let part = 0; part < Math.max(ours.length, theirs.length); part++) {
    const difference = (ours[part] ?? 0) - (theirs[part] ?? 0);
    if (difference !== 0) return difference < 0 ? -1 : 1;
  }
  return 0;
}
