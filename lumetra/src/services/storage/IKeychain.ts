/** Token "IKeychain": secure storage for JSON records. */
export interface IKeychain {
  /** Undefined when there is no record or it cannot be read; a failure is recorded. */
  getItem<Value>(key: string): Promise<Value | undefined>;
  /** Never rejects; a failure is recorded. */
  setItem(key: string, value: unknown): Promise<void>;
  /** Rejects when the record could not be deleted. */
  resetItem(key: string): Promise<void>;
}

declare module '../../container/Services' {
  interface Services {
    IKeychain: IKeychain;
  }
}
