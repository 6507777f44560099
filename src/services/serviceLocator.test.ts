import { container } from 'tsyringe';
import { beforeEach, describe, expect, it } from 'vitest';

import {
  isolatedContainer,
  resolveAllServices,
  resolveIsolatedService,
  resolveService,
} from './serviceLocator';

class Clock {}
class Broken {
  constructor() {
    throw new Error('cannot be built');
  }
}

describe('service locator', () => {
  beforeEach(() => container.reset());

  it('names the missing token, and finds an empty list under it', () => {
    expect(() => resolveService('IClock')).toThrow(
      'Attempted to resolve unregistered dependency token: "IClock"',
    );
    expect(resolveAllServices('IClock')).toEqual([]);
  });

  it('gives nothing of a list in which one member cannot be built', () => {
    container.register('IClock', Clock);
    container.register('IClock', Broken);
    expect(resolveAllServices('IClock')).toEqual([]);
  });

  it('keeps the isolated services when the root container is reset', () => {
    isolatedContainer.registerSingleton('ITimer', Clock);
    const timer = resolveIsolatedService('ITimer');
    container.reset();
    expect(resolveIsolatedService('ITimer')).toBe(timer);
  });
});
