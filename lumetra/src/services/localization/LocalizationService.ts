import { getDeviceLanguages, setPageLanguage } from '@orlenta/platform';

import { LumetraPubSub } from '../../bus/LumetraPubSub';
import { LanguageUpdatePubSubData } from '../../bus/messages';
import { LumetraConfig } from '../../constants/LumetraConfig';
import { resolveAllServices, resolveService } from '../../container/LumetraDependencyContainer';
import { loadDateLocale, setDateLocale } from '../../localization/DateLibrarySetup';
import type { LocalizationKey } from '../../localization/LocalizationKey';
import { LumetraNumberEditor } from '../../utilities/LumetraNumberEditor';
import type { ILocalizationService, LocalizationArgument } from './ILocalizationService';

declare module '../storage/IDeviceStorage' {
  interface StoredEntries {
    /** The language that the user has chosen, or the device's at the first start. */
    Language: { tag: string };
  }
}

export const isRightToLeftLanguage = (tag: string) => tag === 'ar' || tag === 'he';

export class LocalizationService implements ILocalizationService {
  private readonly sources = resolveAllServices('ILocalizationSource').sort(
    (a, b) => a.localizationSourcePriority - b.localizationSourcePriority,
  );
  private readonly directionService = resolveService('II18NService');
  private readonly storage = resolveService('IDeviceStorage');
  private readonly availableLanguages = resolveService('IAvailableLanguagesGetter').get();

  private languageTag = this.getStoredLanguage() ?? this.getDefaultLanguage();
  private latestChoice = this.languageTag;

  async init(): Promise<void> {
    await this.loadLanguage(this.languageTag);
    this.applyLocale(this.languageTag);
    if (this.getStoredLanguage()) return;

    this.storage.setItem('Language', { tag: this.languageTag });
    this.directionService.forceRTL(isRightToLeftLanguage(this.languageTag));
  }

  localize(
    key: LocalizationKey,
    args?: readonly LocalizationArgument[],
    language = this.languageTag,
  ): string {
    if (typeof key !== 'string') throw new Error('[LocalizationService] Type of the key is not string!');
    for (const source of this.sources) {
      const text = source.getLocalizedValue(key, language);
      if (text) return this.formatLocalizedValue(text, args);
    }
    return '';
  }

  formatLocalizedValue(value: string, args: readonly LocalizationArgument[] = []): string {
    if (typeof value !== 'string') throw new Error('[LocalizationService] Type of the value must be string');
    if (args.length === 0) return value;
    return value.replace(/\{(\d+)\}/g, (_placeholder, index) => String(args[Number(index)] ?? ''));
  }

  localizeNum(value: string | number | null | undefined): string {
    return LumetraNumberEditor.convertToLocalizedNumber(value, this.languageTag);
  }

  getLanguage(): string {
    return this.languageTag;
  }

  async setLanguage(tag: string): Promise<void> {
    if (typeof tag !== 'string') {
      throw new Error('[LocalizationService] Type of languageTag must be string!');
    }
    if (!this.availableLanguages.includes(tag)) {
      throw new Error(`[LocalizationService] Language Tag ${tag} is not available!`);
    }
    this.latestChoice = tag;
    await this.loadLanguage(tag);
    if (tag !== this.latestChoice || tag === this.languageTag) return;

    this.languageTag = tag;
    this.applyLocale(tag);
    this.storage.setItem('Language', { tag });
    LumetraPubSub.publishSync(new LanguageUpdatePubSubData({ languageTag: tag }));
    this.directionService.forceRTL(isRightToLeftLanguage(tag));
  }

  async loadLanguage(tag: string): Promise<void> {
    await Promise.all([loadDateLocale(tag), ...this.sources.map((source) => source.loadLanguage?.(tag))]);
  }

  /** Sets the global dayjs locale. Its data must be loaded, which `init` and `setLanguage` do. */
  setDateLocale(tag: string): void {
    setDateLocale(tag);
  }

  private applyLocale(tag: string): void {
    this.setDateLocale(tag);
    setPageLanguage(tag);
  }

  private getStoredLanguage(): string | undefined {
    const tag = this.storage.getItem('Language')?.tag;
    return this.availableLanguages.find((available) => available === tag);
  }

  private getDefaultLanguage(): string {
    return (
      getDeviceLanguages().find((language) => this.availableLanguages.includes(language)) ??
      LumetraConfig.fallbackLanguage
    );
  }
}
