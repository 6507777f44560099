/** Token "IThirdPartyScreenRecorder": a session recorder. */
export interface IThirdPartyScreenRecorder {
  init(): void;
  getIsEnabled(): boolean;
  /** Hides a view with personal content from the recording; made to be passed as its `ref`. */
  occludeSensitiveView(view: unknown): void;
}

/** A recorder that is always off. */
export class ThirdPartyScreenRecorderMock implements IThirdPartyScreenRecorder {
  init(): void {}

  getIsEnabled(): boolean {
    return false;
  }

  occludeSensitiveView(): void {}
}

declare module '../../container/Services' {
  interface Services {
    IThirdPartyScreenRecorder: IThirdPartyScreenRecorder;
  }
}
