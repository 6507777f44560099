import type { LocalNotification, PendingNotification } from '@orlenta/platform';

export type LumetraNotification = LocalNotification;
export type ScheduledLocalNotification = PendingNotification;

/** Token "ILocalNotification": a family of notifications, which decides their texts, times and ids. */
export interface ILocalNotification {
  init(): void | Promise<void>;
}

/** Token "ILocalNotificationSettings". */
export interface LocalNotificationSettings {
  /** The name of a bundled sound, or "default". */
  sound: string;
}

/** Token "ILocalNotificationService". No operation rejects: failures go to the crash reports. */
export interface ILocalNotificationService {
  /** Creates the channel, starts the families and begins to report presses. */
  init(): Promise<void>;
  /** Skips entries whose date has passed, repeating ones too. An entry replaces the pending one with its id. */
  create(entries: ScheduledLocalNotification[]): Promise<void>;
  cancel(ids: string[]): Promise<void>;
  /** Cancels scheduled and shown notifications. Resolves to whether it succeeded. */
  cancelAll(): Promise<boolean>;
  getAll(): Promise<ScheduledLocalNotification[]>;
  /** The listener is called for every press. Returns an unsubscribe function. */
  addNotificationListener(listener: (notification: LumetraNotification) => void): () => void;
  /** The notification whose press launched the app. */
  getInitialNotification(): Promise<LumetraNotification | undefined>;
}

declare module '../../container/Services' {
  interface Services {
    ILocalNotification: ILocalNotification;
    ILocalNotificationService: ILocalNotificationService;
    ILocalNotificationSettings: LocalNotificationSettings;
  }
}
