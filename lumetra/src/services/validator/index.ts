export { EmailModelValidator } from './EmailModelValidator';
export type { IObjectValidator, IValidator, ValidationResult } from './IValidator';
export { Validator } from './Validator';
