import { resolveService } from '../../container/LumetraDependencyContainer';

declare module '../storage/IDeviceStorage' {
  interface StoredEntries {
    /** Missing when the device can't know: after an update, or when the browser has emptied its storage. */
    DeviceMembers: { areNone?: boolean };
  }
}

/** Whether registered users have signed in on this device. A guest after them may be somebody else. */
export class DeviceMembers {
  private readonly storage = resolveService('IDeviceStorage');

  mayExist(): boolean {
    return !this.storage.getItem('DeviceMembers')?.areNone;
  }

  /** Stays when the account is deleted, because the guest after it may be somebody else too. */
  noteMember(): void {
    this.storage.setItem('DeviceMembers', {});
  }

  noteNewGuest(): void {
    if (!this.storage.getItem('DeviceMembers')) this.storage.setItem('DeviceMembers', { areNone: true });
  }
}
