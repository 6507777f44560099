import { container } from 'tsyringe';
import { describe, expect, it } from 'vitest';

import { EmailModelValidator } from './EmailModelValidator';
import { Validator } from './Validator';

describe('Validator', () => {
  it.each([
    ['ada@example.org', true],
    ["o'hara+habits!#%@mail.example.co", true],
    ['ünï.cödé@example.org', true],
    ['"two words"@example.org', true],
    ['ada@[999.1.22.333]', true],
    ['ada@[1.2.3]', false],
    ['.ada@example.org', false],
    ['ada.@example.org', false],
    ['ada..l@example.org', false],
    ['ada l@example.org', false],
    ['ada@example', false],
    ['ada@example.o', false],
    ['ada@example.or9', false],
    ['ada@exa_mple.org', false],
    ['ada@example.org ', false],
    ['ada@example.org\n', false],
    ['', false],
  ])('validates the address %j', (text, expected) => {
    expect(new Validator().validateEmail(text)).toBe(expected);
  });

  it.each([
    [' a ', true],
    ['   ', false],
    [7, false],
    [undefined, false],
  ])('validates the text %j', (value, expected) => {
    expect(new Validator().validateString(value)).toBe(expected);
  });

  it.each([
    [{ email: 'ada@example.org' }, false],
    [{ email: 'ada@example' }, true],
    [{ email: ['ada@example.org'] }, true],
    [null, true],
  ])('validates the e-mail model %j', (model, hasError) => {
    container.register('IValidator', Validator);
    container.register('IObjectValidator', EmailModelValidator);
    expect(new Validator().validate('EmailModel', model).hasError).toBe(hasError);
  });

  it('returns the result of the first object validator with the identifier', () => {
    const answers = [{ hasError: true, errors: ['first'] }, { hasError: false }];
    for (const answer of answers) {
      container.register('IObjectValidator', {
        useValue: { validatorId: 'config', validate: () => answer },
      });
    }
    const validator = new Validator();
    expect(validator.validate('config', {})).toBe(answers[0]);
    expect(validator.hasValidator('Config')).toBe(false);
    expect(() => validator.validate('Config', {})).toThrow('Validator could not be found for id Config');
  });
});
