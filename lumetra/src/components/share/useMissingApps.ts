import { isAppInstalled, type SocialApp } from '@orlenta/platform';
import { useEffect, useState } from 'react';

async function findMissing(apps: readonly SocialApp[]): Promise<SocialApp[]> {
  const missing: SocialApp[] = [];
  for (const app of apps) {
    // An app that can't be checked may well be there.
    if (!(await isAppInstalled(app).catch(() => true))) missing.push(app);
  }
  return missing;
}

/** Those of the apps that are not on the device; none until the check has ended. It runs once, for the first list. */
export function useMissingApps(apps: readonly SocialApp[]): SocialApp[] {
  const [checked] = useState(apps);
  const [missing, setMissing] = useState<SocialApp[]>([]);
  useEffect(() => void findMissing(checked).then(setMissing), [checked]);
  return missing;
}
