import { container } from 'tsyringe';

import { KeychainWithBackupService } from './KeychainWithBackupService';
import { MmkvStorage } from './MmkvStorage';

export function registerStorageServices(): void {
  container.registerSingleton('IKeychain', KeychainWithBackupService);
  container.register('IDeviceStorage', MmkvStorage);
}
