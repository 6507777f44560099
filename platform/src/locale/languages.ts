import { getLocales } from 'expo-localization';

/** Old names that Android still uses. */
const renamed: Record<string, string> = { in: 'id', iw: 'he' };

/** The two-letter codes of the languages that the user prefers, the favourite first. */
export function getDeviceLanguages(): string[] {
  return getLocales().map(({ languageCode }) => {
    const code = languageCode?.toLowerCase() ?? '';
    return renamed[code] ?? code;
  });
}
