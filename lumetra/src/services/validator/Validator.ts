import { resolveAllServices } from '../../container/LumetraDependencyContainer';
import type { IValidator, ValidationResult } from './IValidator';

const SEGMENT = String.raw`[^\s<>()[\]\\.,;:@"]+`;
const LOCAL_PART = String.raw`(?:${SEGMENT}(?:\.${SEGMENT})*|".+")`;
const DOMAIN = String.raw`(?:\[\d{1,3}(?:\.\d{1,3}){3}\]|(?:[a-zA-Z\d-]+\.)+[a-zA-Z]{2,})`;
const EMAIL = new RegExp(`^${LOCAL_PART}@${DOMAIN}$`);

export class Validator implements IValidator {
  private readonly validators = resolveAllServices('IObjectValidator');

  validateEmail(text: string): boolean {
    return EMAIL.test(text);
  }

  validateString(value: unknown): boolean {
    return typeof value === 'string' && value.trim() !== '';
  }

  hasValidator(validatorId: string): boolean {
    return this.validators.some((validator) => validator.validatorId === validatorId);
  }

  validate(validatorId: string, value: unknown): ValidationResult {
    const validator = this.validators.find((candidate) => candidate.validatorId === validatorId);
    if (!validator) throw new Error(`Validator could not be found for id ${validatorId}`);
    return validator.validate(value);
  }
}
