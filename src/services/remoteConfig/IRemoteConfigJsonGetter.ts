import type { RemoteConfigDocuments } from '#/config/AppConfigIndex';

/**
 * Token "IRemoteConfigJsonGetter": the document that tunes a feature, always in the expected form.
 *
 * Each call answers a new object, and the values of a run do not change once the start is over.
 *
 * @example
 * const { enabled } = resolveService('IRemoteConfigJsonGetter').get('banner_config').plus;
 */
export interface IRemoteConfigJsonGetter {
  get<Key extends keyof RemoteConfigDocuments>(key: Key): RemoteConfigDocuments[Key];
}

/** Token "ICustomRemoteConfigJsonGetter": supplies the document of one key in place of the remote one. */
export interface ICustomRemoteConfigJsonGetter {
  readonly key: string;
  /** May throw; the in-app default is then used. */
  get(): unknown;
}
