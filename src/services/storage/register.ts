import { registerSingleton, registerTransient } from '../registration';
import { KeychainWithBackupService } from './KeychainWithBackupService';
import { MmkvStorage } from './MmkvStorage';

export function registerStorageServices(): void {
  registerSingleton('IKeychain', KeychainWithBackupService);
  registerTransient('IDeviceStorage', MmkvStorage);
}
