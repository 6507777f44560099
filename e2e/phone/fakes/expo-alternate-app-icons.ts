export const launcher = { icon: null as string | null };

export const getAppIconName = () => launcher.icon;

export const setAlternateAppIcon = async (name: string | null) => (launcher.icon = name);
