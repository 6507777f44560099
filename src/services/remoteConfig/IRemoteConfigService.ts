export interface RemoteConfigEntry {
  /** Has the type of the key's in-app default; absent when the fetched text does not read as that type. */
  value?: string | boolean | number;
  /** "default" for an in-app default, else where the platform says that the value comes from. */
  source: string;
}

/** Token "IRemoteConfigService": values of one run, fetched once at the start. */
export interface IRemoteConfigService {
  /** Whether an `init()` has fetched the server's values. Until then there are only the in-app defaults. */
  readonly hasFetched: boolean;
  /** Never rejects. After a failed fetch, a later call tries again. */
  init(): Promise<void>;
  /** Throws before the first `init()` has ended: a value read earlier would miss the remote one. */
  getRemoteConfigEntry(key: string): RemoteConfigEntry;
}
