/*
 * Checks, one tick at a time, which earlier answers the sex tab's middleware keeps or drops.
 */
import { expect, it } from 'vitest';

import { QelSex } from './options';
import { SexLoggingTabSelectionChangeMiddleware } from './SexLoggingTabSelectionChangeMiddleware';

const { Protected, Unprotected, Masturbation, NoSex } = QelSex;

// `toEqual` compares arrays in order, so each row also pins the place of the ticked item: no sex
// goes first.
it.each([
  [[Protected, Unprotected], NoSex, [NoSex]],
  [[Protected, Masturbation], NoSex, [NoSex, Masturbation]],
  [[NoSex], Protected, [Protected]],
  [[NoSex, Masturbation], Unprotected, [Masturbation, Unprotected]],
  [[NoSex], Masturbation, [NoSex, Masturbation]],
  [[Protected], Unprotected, [Protected, Unprotected]],
])('with %j ticked, ticking %d gives %j', (selections, item, next) => {
  expect(SexLoggingTabSelectionChangeMiddleware.invoke({ selections, item })).toEqual(next);
});
