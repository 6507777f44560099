import { isAppInstalled, type SocialApp } from '@orlenta/platform';
import { useEffect, useState } from 'react';

async function findMissing(apps: readonly SocialApp[]): Promise<SocialApp[]> {
  const missing: SocialApp[] = [];
  for (const app of apps) {
    // When the check fails, treat the app as installed.
    if (!(await isAppInstalled(app).catch(() => true))) missing.push(app);
  }
  return missing;
}

/** The apps that are not installed; empty until the check has finished. The check runs once, for the first list. */
export function useMissingApps(apps: readonly SocialApp[]): SocialApp[] {
  const [checked] = useState(apps);
  const [missing, setMissing] = useState<SocialApp[]>([]);
  useEffect(() => void findMissing(checked).then(setMissing), [checked]);
  return missing;
}
