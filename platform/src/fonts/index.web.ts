export async function loadFonts(languageTag: string): Promise<void> {
  // Stands here until the development server, too, serves web fonts.
  const fonts = __DEV__ ? await import('./developmentFonts') : await import('./webFonts');
  await fonts.loadFonts(languageTag);
}

export const withStandIns = (face: string): string => `${face}, system-ui, sans-serif`;
