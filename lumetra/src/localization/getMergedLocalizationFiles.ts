import { LumetraLocalizationFiles } from './LumetraLocalizationFiles';

const MERGE_ORDER = ['en', 'pt', 'ru', 'he', 'ar', 'tr', 'es', 'fr', 'ja', 'de', 'id', 'it'];

/** Loads all twelve tables and copies them into one. A later table's text replaces an earlier one's. */
export async function getMergedLocalizationFiles(): Promise<Record<string, string>> {
  const tables = await Promise.all(MERGE_ORDER.map((language) => LumetraLocalizationFiles[language]!()));
  return Object.assign({}, ...tables);
}
