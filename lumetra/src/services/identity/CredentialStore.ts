import {
  forgetCachedPages,
  onKeychainEntryChange,
  restartApp,
  waitForOtherTabs,
  withTabLock,
} from '@orlenta/platform';

import { LumetraPubSub } from '../../bus/LumetraPubSub';
import {
  AccessTokenUpdatedPubSubData,
  GuestJoinedInOtherTabPubSubData,
  PersonChangedPubSubData,
} from '../../bus/messages';
import { resolveService } from '../../container/LumetraDependencyContainer';
import type { StoredKey } from '../storage/IDeviceStorage';
import { SyncIdentityUserInfoStoreCommand } from './commands';
import { isStillFor } from './isStillFor';
import { LumetraMutex } from './LumetraMutex';
import type { IdentityCredentials } from './types';

export interface CredentialSettings {
  /** The keychain entry of the credentials. */
  keychainKey: string;
  /** What the device storage holds for the signed-in user, and for nobody else. */
  accountKeys?: readonly StoredKey[];
}

/** The credentials of the signed-in user: in memory, in the keychain, and announced to the REST clients. */
export class CredentialStore {
  private readonly keychain = resolveService('IKeychain');
  private readonly storage = resolveService('IDeviceStorage');
  private readonly crashlytics = resolveService('ICrashlyticsService');
  private readonly mutex = new LumetraMutex();
  private keychainKey: 'QelCredentials' | 'QelCredentialsTest' = 'QelCredentials';
  private accountKeys: readonly StoredKey[] = [];
  private held?: IdentityCredentials;
  /** Sign-ins and deletions under way in this tab. */
  private readonly changes = new Set<Promise<unknown>>();

  /** `onChange` runs at once; the other clients get a message after the current task. */
  constructor(private readonly onChange: (credentials: IdentityCredentials | undefined) => void) {}

  /** The keychain entry, which also names the lock of all browser tabs. */
  get key(): string {
    return this.keychainKey;
  }

  private get changeLock(): string {
    return `${this.keychainKey} change`;
  }

  get current(): IdentityCredentials | undefined {
    return this.held;
  }

  async restore({ keychainKey, accountKeys = [] }: CredentialSettings): Promise<void> {
    // A build setting names the entry, so its text is unknown to the compiler.
    this.keychainKey = keychainKey as typeof this.keychainKey;
    this.accountKeys = accountKeys;
    onKeychainEntryChange(keychainKey, () => void this.onStoredInOtherTab());
    const stored = await this.readStored();
    if (stored) this.hold(stored);
  }

  /**
   * Runs a sign-in or a deletion. On the server it ends the session before its response arrives, and `followOtherTabs`
   * waits for it in all tabs.
   */
  async changeSession<Result>(work: () => Promise<Result>): Promise<Result> {
    const change = withTabLock(this.changeLock, work);
    this.changes.add(change);
    try {
      return await change;
    } finally {
      this.changes.delete(change);
    }
  }

  /**
   * Restarts when another tab has changed the user, so that all tabs share one session. A tab whose guest has taken
   * everything along into an account goes on with that one. Resolves to false when the app restarts for another user.
   */
  async followOtherTabs(): Promise<boolean> {
    await Promise.allSettled(this.changes);
    // A phone's keychain may still hold the credentials that this app is removing.
    if (!(await waitForOtherTabs(this.changeLock))) return true;
    const stored = await this.readStored();
    if (stored?.userId === this.held?.userId) return true;
    if (!stored || !isStillFor(stored, { userId: this.held?.userId, followsGuest: true })) {
      restartApp();
      return !stored;
    }
    this.holdAndPublish(stored);
    LumetraPubSub.publish(new GuestJoinedInOtherTabPubSubData());
    return true;
  }

  private async onStoredInOtherTab(): Promise<void> {
    const userId = this.held?.userId;
    await this.followOtherTabs();
    // A guest who has signed up there keeps the id, but has another record.
    if (userId && userId === this.held?.userId)
      await resolveService('ICommandBus').sendAsync(new SyncIdentityUserInfoStoreCommand());
  }

  /** What this or another browser tab has stored last. */
  readStored(): Promise<IdentityCredentials | undefined> {
    return this.keychain.getItem(this.keychainKey);
  }

  /** Sends no access token: while the app starts, the other REST clients are not built yet. */
  hold(credentials: IdentityCredentials | undefined): void {
    const former = this.held;
    this.held = credentials;
    this.onChange(credentials);
    // Every sign-out, deletion and change of user comes through here.
    if (!former || former.userId === credentials?.userId) return;
    this.accountKeys.forEach((key) => this.storage.removeItem(key));
    if (former.userId === credentials?.guestId) return;
    forgetCachedPages();
    LumetraPubSub.publishSync(new PersonChangedPubSubData({ userId: credentials?.userId }));
  }

  holdAndPublish(credentials: IdentityCredentials | undefined): void {
    this.hold(credentials);
    const accessToken = credentials?.accessToken ?? null;
    LumetraPubSub.publish(new AccessTokenUpdatedPubSubData({ accessToken }));
  }

  async save(credentials: IdentityCredentials): Promise<void> {
    this.holdAndPublish(credentials);
    await this.inOrder(() => this.keychain.setItem(this.keychainKey, credentials));
  }

  /**
   * Leaves those of another user, who may have signed in in another tab since. A failure must not stop the sign-out. The
   * server has ended the session, so the next start removes the entry.
   */
  async removeStoredOf(userId?: string): Promise<void> {
    try {
      await this.inOrder(async () => {
        const stored = await this.readStored();
        if (!stored || stored.userId === userId) await this.keychain.resetItem(this.keychainKey);
      });
    } catch (failure) {
      this.crashlytics.recordError(failure, 'IdentityApiService.removeStoredCredentials');
    }
  }

  /** A slow write must not undo a later sign-out or change of user. */
  private async inOrder(write: () => Promise<void>): Promise<void> {
    const release = await this.mutex.lock();
    try {
      await write();
    } finally {
      release();
    }
  }
}
