import type { ILocalizationSource } from './ILocalizationSource';

type TextTable = Readonly<Record<string, string>>;

/** The translation tables of a source, each loaded on demand. */
export type LocalizationFiles = Readonly<
  Record<'en', () => Promise<TextTable>> & Partial<Record<string, () => Promise<TextTable>>>
>;

/** Reads from tables that have the same keys in every language. A language without a table falls back to English. */
export abstract class TableLocalizationSource implements ILocalizationSource {
  abstract readonly localizationSourcePriority: number;
  protected abstract readonly files: readonly LocalizationFiles[];

  private readonly tables = new Map<string, ReadonlyMap<string, string>>();

  async loadLanguage(language: string): Promise<void> {
    if (this.tables.has(language)) return;
    const tables = await Promise.all(this.files.map((files) => (files[language] ?? files.en)()));
    this.tables.set(language, new Map(tables.flatMap((texts) => Object.entries(texts))));
  }

  /** The table of a loaded language. Falls back to English, then to any loaded table. */
  getLocalizationFile(language: string): ReadonlyMap<string, string> | undefined {
    return this.tables.get(language) ?? this.tables.get('en') ?? this.tables.values().next().value;
  }

  getLocalizedValue(key: string, language: string): string | undefined {
    return this.getLocalizationFile(language)?.get(key);
  }
}
