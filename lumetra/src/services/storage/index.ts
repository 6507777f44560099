export type * from './IDeviceStorage';
export type * from './IKeychain';
