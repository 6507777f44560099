export async function loadFonts(_languageTag: string): Promise<void> {}

export const withStandIns = (face: string): string => `${face}, system-ui, sans-serif`;
