/** A push belongs to the engagement service when its data holds `channel: "braze"`. */
export type PushChannel = 'remote' | 'braze';

export interface OpenedPush {
  /** From the push's data. */
  url?: string;
}

/** Each opened push is handed out once, by `onOpened` or by `getLaunchingPush`. */
export interface RemotePushes {
  /** False where no push can arrive: in a browser, and in an Android build without a services file. */
  isAvailable: boolean;
  getToken(): Promise<string>;
  onTokenRefresh(listener: (token: string) => void): void;
  onOpened(channel: PushChannel, listener: (push: OpenedPush) => void): void;
  getLaunchingPush(channel: PushChannel): Promise<OpenedPush | undefined>;
}
