import { canLoseKeychain, withTabLock } from '@orlenta/platform';
import axios, { type AxiosInstance, type AxiosResponse, type InternalAxiosRequestConfig } from 'axios';

import { LumetraPubSub } from '../../bus/LumetraPubSub';
import { RefreshTokenFailedPubSubData } from '../../bus/messages';
import { LumetraErrorNames } from '../../constants/LumetraErrorNames';
import { resolveService } from '../../container/LumetraDependencyContainer';
import { isServiceError, type HttpServiceResponse } from '../http/HttpServiceResponse';
import { HttpStatusCode } from '../http/HttpStatusCode';
import { maskedFailure, maskSecrets } from '../http/maskSecrets';
import type { CredentialStore } from './CredentialStore';
import { isStillFor } from './isStillFor';
import { LumetraMutex } from './LumetraMutex';
import {
  credentialsFrom,
  type AuthTokenReply,
  type AuthTokenRequest,
  type IdentityCredentials,
} from './types';

export type ResponseHook = (reply: AxiosResponse) => AxiosResponse | Promise<AxiosResponse>;

/** A token counts as expired this much earlier, so that it outlasts its request and a slightly slow clock. */
const EXPIRY_MARGIN_MS = 60_000;

/** Has no interceptors, because it resends requests that have already passed them. */
const directClient = axios.create();

/** Without a token and a failure, the session has ended or its user has changed. */
interface Renewal {
  accessToken?: string;
  /** The server has issued the token for this request. */
  isNew?: boolean;
  /** Replaces the response's body. */
  failure?: { errorMessage?: string | null };
}

/** Renews expired tokens, once for all REST clients and browser tabs. */
export class TokenRenewal {
  private readonly crashlytics = resolveService('ICrashlyticsService');
  private readonly mutex = new LumetraMutex();
  /** The server rejected this token, and so has ended its session. */
  private refusedRefreshToken?: string;
  /**
   * The last renewal before a request. A token gets only one: after a failure, or when the device's clock is so far
   * ahead that every token looks expired, the server's 401 decides.
   */
  private earlyRenewal?: { accessToken: string; done?: Promise<unknown> };
  /** Whether the server can have no session for this device, apart from the one that is held. */
  private isSessionKnown = !canLoseKeychain;
  /** Whether the session was recovered although none had ended in this run. */
  wasStorageEmptied = false;

  constructor(
    private readonly credentials: CredentialStore,
    private readonly refresh: (refreshToken: string) => Promise<HttpServiceResponse<AuthTokenReply>>,
    /** Gets new tokens for the session that a cookie of the server names. */
    private readonly recover: () => Promise<HttpServiceResponse<AuthTokenReply>>,
  ) {}

  /**
   * Restores credentials that the browser has deleted. Resolves to false when the server could not be asked: a new
   * account would then replace the user's own.
   */
  async recoverSession(): Promise<boolean> {
    if (!this.isSessionKnown && !this.credentials.current)
      await withTabLock(this.credentials.key, () => this.askForSession());
    this.isSessionKnown ||= this.credentials.current !== undefined;
    return this.isSessionKnown;
  }

  /** Stores credentials that the server has just issued. */
  async save(credentials: IdentityCredentials): Promise<void> {
    // A new token looks expired only when the device's clock is ahead.
    if (isExpired(credentials)) this.earlyRenewal = { accessToken: credentials.accessToken };
    await this.credentials.save(credentials);
  }

  /** Whether the server has refused the refresh token that is held. */
  isRefreshRefused(): boolean {
    const { current } = this.credentials;
    return current !== undefined && current.refreshToken === this.refusedRefreshToken;
  }

  /** Makes a client renew an expired token before it sends a request, and after a 401. */
  install({ interceptors }: AxiosInstance): void {
    interceptors.request.use(this.tokenRenewalInterceptor, undefined, { runWhen: this.hasStaleToken });
    interceptors.response.use(this.tokenExchangeInterceptor);
  }

  /**
   * Resends a request that got a 401 with a valid token, unless its user has changed. Concurrent 401s are handled one at
   * a time: the first refreshes the tokens and the others reuse them.
   */
  readonly tokenExchangeInterceptor: ResponseHook = async (firstReply) => {
    // The refresh request runs while the lock is held, so handling its own 401 here would deadlock.
    if (isRefresh(firstReply.config)) return firstReply;
    let reply = firstReply;
    let renewal: Renewal = {};
    // The token that another request or tab has received may be refused too. A new one is refused for another reason.
    while (reply.status === HttpStatusCode.UNAUTHORIZED && !renewal.isNew) {
      renewal = await this.replaceToken(reply.config);
      // The guest's session ends before the response to the sign-in arrives, here or in another tab.
      if (reply.config.followsGuest && !renewal.accessToken && !renewal.failure) {
        await this.credentials.followOtherTabs();
        renewal = await this.replaceToken(reply.config);
      }
      // The server's text would ask the user to sign in again, although the session is valid.
      if (renewal.failure) return { ...reply, data: renewal.failure };
      if (!renewal.accessToken) return reply;
      reply = await directClient.request(withToken(reply.config, renewal.accessToken));
    }
    return reply;
  };

  /** The other clients also send a replaced token, until the message with the new one reaches them. */
  private readonly hasStaleToken = (request: InternalAxiosRequestConfig): boolean => {
    const held = this.credentials.current;
    if (!held || isRefresh(request)) return false;
    return isExpired(held) || request.headers.get('Authorization') !== bearer(held);
  };

  private readonly tokenRenewalInterceptor = async (request: InternalAxiosRequestConfig) => {
    const held = this.credentials.current;
    if (!held) return request;
    if (isExpired(held) && this.earlyRenewal?.accessToken !== held.accessToken) {
      const done = this.replaceToken(withToken(request, held.accessToken));
      this.earlyRenewal = { accessToken: held.accessToken, done };
    }
    await this.earlyRenewal?.done;
    // After a sign-out or a change of user during the wait, the request goes out as it was made.
    return this.credentials.current?.userId === held.userId
      ? withToken(request, this.credentials.current.accessToken)
      : request;
  };

  private async askForSession(): Promise<void> {
    const restoredByOtherTab = await this.credentials.readStored();
    if (restoredByOtherTab) return this.credentials.holdAndPublish(restoredByOtherTab);
    const response = await this.recover();
    if (response.isSuccessful) await this.save(credentialsFrom(response.data));
    this.wasStorageEmptied = response.isSuccessful && this.refusedRefreshToken === undefined;
    this.isSessionKnown = response.isSuccessful || response.statusCode === HttpStatusCode.NO_CONTENT;
  }

  /** Gets a token for a request whose own one has expired or was refused. */
  private async replaceToken(request: InternalAxiosRequestConfig): Promise<Renewal> {
    const release = await this.mutex.lock();
    try {
      const held = this.credentials.current;
      if (!held || !isStillFor(held, request)) return {};
      // Another request has renewed it meanwhile.
      if (request.headers.get('Authorization') !== bearer(held)) return { accessToken: held.accessToken };
      return await withTabLock(this.credentials.key, () => this.renew(held));
    } catch (failure) {
      this.reportFailure(failure);
      return { failure: {} };
    } finally {
      release();
    }
  }

  private async renew(expired: IdentityCredentials): Promise<Renewal> {
    const stored = await this.credentials.readStored();
    const change = this.changeSince(expired);
    if (change) return change;
    if (stored && stored.userId !== expired.userId) return {};
    if (stored && stored.accessToken !== expired.accessToken) {
      this.credentials.holdAndPublish(stored);
      if (!isExpired(stored)) return { accessToken: stored.accessToken };
    }
    return this.isRefreshRefused() ? {} : this.refreshTokens(stored ?? expired);
  }

  private async refreshTokens(held: IdentityCredentials): Promise<Renewal> {
    this.crashlytics.log('tokenExchangeInterceptor this.credentials', maskSecrets(held));
    const response = await this.refresh(held.refreshToken);
    this.crashlytics.log('authWithRefreshToken Response', maskSecrets(response));
    const stored = await this.credentials.readStored();
    // Do not restore the old account after a sign-out or an account change during the request.
    const change = this.changeSince(held);
    if (change) return change;
    // Another tab has renewed them too. All go on with the same tokens, because the server takes two pairs as a theft.
    if (stored?.userId === held.userId && stored.accessToken !== held.accessToken) {
      this.credentials.holdAndPublish(stored);
      return { accessToken: stored.accessToken };
    }
    if (response.isSuccessful) {
      const credentials = credentialsFrom(response.data);
      await this.save(credentials);
      return { accessToken: credentials.accessToken, isNew: true };
    }
    // An ended session is no fault: the account may have been deleted on another device.
    const isSessionEnded = isServiceError(response, HttpStatusCode.UNAUTHORIZED);
    if (isSessionEnded) {
      this.refusedRefreshToken = held.refreshToken;
      // A tab that was closed amid a sign-in has stored no credentials, but the server's cookie holds the new session.
      this.isSessionKnown = !canLoseKeychain;
    } else this.reportFailure(new Error('Cannot exchange tokens!'));
    LumetraPubSub.publish(new RefreshTokenFailedPubSubData());
    return isSessionEnded ? {} : { failure: { errorMessage: response.error.errorMessage } };
  }

  /** What has replaced the credentials during a wait: nothing after a sign-out or for another user. */
  private changeSince({ accessToken, userId }: IdentityCredentials): Renewal | undefined {
    const { current } = this.credentials;
    if (current?.accessToken === accessToken) return undefined;
    return current?.userId === userId ? { accessToken: current.accessToken } : {};
  }

  private reportFailure(failure: unknown): void {
    const tag = LumetraErrorNames.IdentityApiServiceTokenExchangeInterceptor;
    this.crashlytics.recordError(maskedFailure(failure), tag);
  }
}

/** An expiry that is no date counts as passed. */
const isExpired = ({ expireDateIso }: IdentityCredentials): boolean =>
  !(Date.parse(expireDateIso) - EXPIRY_MARGIN_MS > Date.now());

/** The body is an object before the request is sent, and form text afterwards. */
const isRefresh = ({ data }: InternalAxiosRequestConfig): boolean =>
  typeof data === 'string'
    ? /(^|&)grant_type=refresh_token(&|$)/.test(data)
    : (data as Partial<AuthTokenRequest> | undefined)?.grant_type === 'refresh_token';

const bearer = ({ accessToken }: { accessToken: string }): string => `Bearer ${accessToken}`;

function withToken(request: InternalAxiosRequestConfig, accessToken: string): InternalAxiosRequestConfig {
  request.headers.set('Authorization', bearer({ accessToken }));
  return request;
}
