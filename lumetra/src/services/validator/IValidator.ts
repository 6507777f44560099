export interface ValidationResult {
  hasError: boolean;
  /** Present when there is an error, in the order in which the checks failed. */
  errors?: string[];
}

/** Token "IObjectValidator": judges one kind of object. The first one with an identifier answers for it. */
export interface IObjectValidator {
  readonly validatorId: string;
  validate(value: unknown): ValidationResult;
}

/** Token "IValidator". */
export interface IValidator {
  validateEmail(text: string): boolean;
  /** Whether the value is a text with more in it than white space. */
  validateString(value: unknown): boolean;
  hasValidator(validatorId: string): boolean;
  /** Throws when nobody validates that kind of object. */
  validate(validatorId: string, value: unknown): ValidationResult;
}
