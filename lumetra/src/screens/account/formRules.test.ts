import { expect, it } from 'vitest';

import { Validator } from '../../services/validator/Validator';
import { bindFakes } from '../../services/testing/fakes';
import { canChangePassword, canSignUp } from './formRules';

bindFakes('');
const validator = new Validator();
const filled = { name: 'Ann', surname: 'Berg', email: 'ann@example.com', password: 'secret' };

it.each([
  [{ password: 'secret ' }, true],
  [{ password: ' short ' }, false],
  [{ email: 'ann@example.com ' }, false],
  [{ email: '' }, false],
  [{ name: ' ' }, false],
  [{ surname: ' ' }, false],
])('a sign-up with %o may be sent: %s', (change, expected) => {
  expect(canSignUp({ ...filled, ...change }, (text) => validator.validateEmail(text))).toBe(expected);
});

it.each([
  ['x', 'short ', 'other!', true],
  ['', 'secret', 'secret', false],
  ['x', 'short', 'secret', false],
  ['x', 'secret', 'short', false],
])('a change from "%s" to "%s" and "%s" may be tried: %s', (current, next, confirmation, expected) => {
  expect(canChangePassword(current, next, confirmation)).toBe(expected);
});
