/** Token "IKeychain": records that nobody else may read. Failures are recorded, never thrown. */
export interface IKeychain {
  getItem<Value>(key: string): Promise<Value | undefined>;
  setItem(key: string, value: unknown): Promise<void>;
  resetItem(key: string): Promise<void>;
}
