import {
  type ILocalizationSource,
  type IObjectValidator,
  TableLocalizationSource,
  type ValidationResult,
} from '@orlenta/lumetra';

import { resolveAllServices } from '#/services/serviceLocator';

import { AppConfig } from '../AppConfig';

/** A parsed document that has not been validated. */
export type UncheckedFields = Record<string, unknown>;

const HEX_COLOR = /^#(?:[\da-f]{3,4}|[\da-f]{6}|[\da-f]{8})$/i;
const ALPHA = String.raw`(?:,\s*(?:0|1(?:\.0+)?|0?\.\d+)\s*)?`;
const RGB_COLOR = new RegExp(String.raw`^rgba?\(\s*\d{1,3}\s*,\s*\d{1,3}\s*,\s*\d{1,3}\s*${ALPHA}\)$`);
const HSL_COLOR = new RegExp(String.raw`^hsla?\(\s*\d{1,3}\s*,\s*\d{1,3}%\s*,\s*\d{1,3}%\s*${ALPHA}\)$`);
const WEB_ADDRESS = /^(?:https?:\/\/)?(?:[a-zA-Z\d-]+\.)+[a-zA-Z]{2,}(?:\/\S*)?$/;

function hasTranslation(source: ILocalizationSource, key: string, language: string): boolean {
  try {
    return typeof source.getLocalizedValue(key, language) === 'string';
  } catch {
    return false;
  }
}

const isLoading = (source: ILocalizationSource): boolean =>
  source instanceof TableLocalizationSource && !source.getLocalizationFile('en');

/**
 * Base class of the remote-configuration validators. A subclass yields one message for each failing check.
 *
 * The messages appear in crash reports only. Where a value may be missing, null does not count as missing.
 */
export abstract class RemoteConfigValidatorBase implements IObjectValidator {
  abstract readonly validatorId: string;

  protected abstract findErrors(config: UncheckedFields): Iterable<string>;

  validate(config: unknown): ValidationResult {
    const errors = config ? [...this.findErrors(config as UncheckedFields)] : [this.emptyDocumentError()];
    return errors.length > 0 ? { hasError: true, errors } : { hasError: false };
  }

  isValidObject(value: unknown): value is UncheckedFields {
    return typeof value === 'object' && value !== null && !Array.isArray(value);
  }

  isValidPositiveNumber({ value, isOptional = false }: { value: unknown; isOptional?: boolean }): boolean {
    return (isOptional && value === undefined) || (typeof value === 'number' && value >= 0);
  }

  isValidString({ value, isOptional = false }: { value: unknown; isOptional?: boolean }): boolean {
    return (isOptional && value === undefined) || (typeof value === 'string' && value !== '');
  }

  isValidColor(value: unknown, isOptional = false): boolean {
    if (typeof value !== 'string') return isOptional && value === undefined;
    return [HEX_COLOR, RGB_COLOR, HSL_COLOR].some((form) => form.test(value));
  }

  isValidURL(value: unknown): boolean {
    return typeof value === 'string' && WEB_ADDRESS.test(value);
  }

  /** Accepts a key that any localization source has in any language. */
  checkLocalizationKey({
    key,
    name,
    isOptional = false,
  }: {
    key: unknown;
    name: string;
    isOptional?: boolean;
  }): string[] {
    if (isOptional && key === undefined) return [];
    if (typeof key !== 'string' || key === '') return [`${name} is invalid or missing`];

    // Resolved lazily, because the remote localization source itself depends on the validators.
    const sources = resolveAllServices('ILocalizationSource');
    // The first analytics event reads the documents, possibly before the translations have been downloaded.
    if (sources.some(isLoading)) return [];
    const languages = AppConfig.availableLanguages;
    const isKnown = sources.some((source) =>
      languages.some((language) => hasTranslation(source, key, language)),
    );
    if (isKnown || sources.length === 0) return [];
    return languages.map((language) => `${name} ${key} key is not included in ${language} localization file`);
  }

  protected emptyDocumentError(): string {
    return 'config is empty!';
  }

  protected *checkIdentifier(config: UncheckedFields, field: string): Iterable<string> {
    if (!this.isValidString({ value: config[field] })) {
      yield `${field} is undefined or not a string at least 1 character`;
    }
  }
}

/** Whether the value is one of the names, case included. */
export function isNameOf(names: readonly string[] | Record<string, string>, value: unknown): boolean {
  return (Array.isArray(names) ? names : Object.values(names)).includes(value);
}
