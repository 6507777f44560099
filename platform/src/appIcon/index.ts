const DEFAULT_ICON = 'Default';

const loadLibrary = () => import('expo-alternate-app-icons');

/** The name of the launcher icon in use; "Default" for the app's own. */
export const getAppIcon = async (): Promise<string> => (await loadLibrary()).getAppIconName() ?? DEFAULT_ICON;

/** Switches to the named icon, or back to the default one. Resolves to the name of the icon now in use. */
export async function setAppIcon(name?: string): Promise<string> {
  const { setAlternateAppIcon } = await loadLibrary();
  // A prebuild narrows the library's type to the configured names.
  const icon = (name ?? null) as Parameters<typeof setAlternateAppIcon>[0];
  return (await setAlternateAppIcon(icon)) ?? DEFAULT_ICON;
}
