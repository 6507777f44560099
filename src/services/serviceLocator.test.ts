import { crashReports } from '@orlenta/platform';
import { container } from 'tsyringe';
import { beforeEach, describe, expect, it, vi } from 'vitest';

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
    expect(() => resolveService('IKeychain')).toThrow(
      'Attempted to resolve unregistered dependency token: "IKeychain"',
    );
    expect(resolveAllServices('IKeychain')).toEqual([]);
  });

  it('reports a list in which one member cannot be built', () => {
    const recordError = vi.spyOn(crashReports, 'recordError').mockReturnValue();
    container.register('IKeychain', Clock);
    container.register('IKeychain', Broken);
    expect(resolveAllServices('IKeychain')).toEqual([]);
    expect(recordError).toHaveBeenCalledWith(new Error('cannot be built'), 'resolveAllServices.IKeychain');
  });

  it('keeps the isolated services when the root container is reset', () => {
    isolatedContainer.registerSingleton('IStartupPerformanceMeasurementService', Clock);
    const timer = resolveIsolatedService('IStartupPerformanceMeasurementService');
    container.reset();
    expect(resolveIsolatedService('IStartupPerformanceMeasurementService')).toBe(timer);
  });
});
