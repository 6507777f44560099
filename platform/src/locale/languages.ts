import { getLocales } from 'expo-localization';

/** Obsolete language codes that Android still uses. */
const renamed: Record<string, string> = { in: 'id', iw: 'he' };

/** The two-letter codes of the user's preferred languages, in order of preference. */
export function getDeviceLanguages(): string[] {
  return getLocales().map(({ languageCode }) => {
    const code = languageCode?.toLowerCase() ?? '';
    return renamed[code] ?? code;
  });
}
