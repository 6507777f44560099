import { resolveService } from '../../container/LumetraDependencyContainer';
import type { IObjectValidator, ValidationResult } from './IValidator';

/** Checks an object with an `email` field. A host app registers it under "IObjectValidator". */
export class EmailModelValidator implements IObjectValidator {
  readonly validatorId = 'EmailModel';

  validate(model: unknown): ValidationResult {
    const email = (model as { email?: unknown } | null | undefined)?.email;
    // Resolved here and not in a field: the constructor of "IValidator" builds this class.
    const isValid = typeof email === 'string' && resolveService('IValidator').validateEmail(email);
    return isValid ? { hasError: false } : { hasError: true, errors: ['email must be an e-mail address'] };
  }
}
