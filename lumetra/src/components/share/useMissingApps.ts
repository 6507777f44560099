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

/**
 * The apps that can't be shared with. Those that are not installed follow when the check has finished; it runs once, for
 * the first list. Instagram accepts a story only with the id of a Facebook app.
 */
export function useMissingApps(apps: readonly SocialApp[], facebookAppId: string): SocialApp[] {
  const [checked] = useState(apps);
  const [missing, setMissing] = useState<SocialApp[]>([]);
  useEffect(() => void findMissing(checked).then(setMissing), [checked]);
  return facebookAppId ? missing : [...missing, 'instagram'];
}
