import type { IObjectValidator, ValidationResult } from '@orlenta/lumetra';

const VERSION = /^\d+\.\d+\.\d+$/;

function findError(version: unknown): string | undefined {
  if (!version) return 'config is empty!';
  if (typeof version !== 'string') {
    return `expected type for min_app_version is "string" but got ${typeof version}`;
  }
  if (!VERSION.test(version)) {
    return 'min_app_version must be in semantic version format (e.g., "1.2.3")';
  }
  return undefined;
}

/** Validates the only value that is plain text instead of JSON. */
export class MinAppVersionConfigValidator implements IObjectValidator {
  readonly validatorId = 'min_app_version';

  validate(version: unknown): ValidationResult {
    const error = findError(version);
    return error ? { hasError: true, errors: [error] } : { hasError: false };
  }
}
