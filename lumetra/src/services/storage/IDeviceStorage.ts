/** Token "IDeviceStorage": synchronous persistent storage for small JSON records. */
export interface IDeviceStorage {
  getItem<Value extends object>(key: string): Value | null;
  /** `data` is an object, a list or null; anything else throws. */
  setItem(key: string, data: object | null): void;
  removeItem(key: string): void;
}

declare module '../../container/Services' {
  interface Services {
    IDeviceStorage: IDeviceStorage;
  }
}
