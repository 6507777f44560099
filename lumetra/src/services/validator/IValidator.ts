export interface ValidationResult {
  hasError: boolean;
  /** Present when there is an error, in the order in which the checks failed. */
  errors?: string[];
}

/** Token "IObjectValidator": validates one kind of object. The first one registered for an id is used. */
export interface IObjectValidator {
  readonly validatorId: string;
  validate(value: unknown): ValidationResult;
}

/** Token "IValidator". */
export interface IValidator {
  validateEmail(text: string): boolean;
  /** Whether the value is a string that is not blank. */
  validateString(value: unknown): boolean;
  hasValidator(validatorId: string): boolean;
  /** Throws when no validator has that id. */
  validate(validatorId: string, value: unknown): ValidationResult;
}

declare module '../../container/Services' {
  interface Services {
    IObjectValidator: IObjectValidator;
    IValidator: IValidator;
  }
}
