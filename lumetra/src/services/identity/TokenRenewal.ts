import { withTabLock } from '@orlenta/platform';
import axios, { type AxiosInstance, type AxiosResponse, type InternalAxiosRequestConfig } from 'axios';

import { LumetraPubSub } from '../../bus/LumetraPubSub';
import { RefreshTokenFailedPubSubData } from '../../bus/messages';
import { LumetraErrorNames } from '../../constants/LumetraErrorNames';
import { resolveService } from '../../container/LumetraDependencyContainer';
import { isServiceError, type HttpServiceResponse } from '../http/HttpServiceResponse';
import { HttpStatusCode } from '../http/HttpStatusCode';
import { maskedFailure, maskSecrets } from '../http/maskSecrets';
import type { CredentialStore } from './CredentialStore';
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

/** Renews expired tokens, once for all REST clients and browser tabs. */
export class TokenRenewal {
  private readonly crashlytics = resolveService('ICrashlyticsService');
  private readonly mutex = new LumetraMutex();
  /** The server rejected this token, and so has ended its session. */
  private refusedRefreshToken?: string;
  /** The server rejected this token although it has not expired by the device's clock. */
  private refusedAccessToken?: string;
  /**
   * The last renewal before a request. A token gets only one: after a failure, or when the device's clock is so far
   * ahead that every token looks expired, the server's 401 decides.
   */
  private earlyRenewal?: { accessToken: string; done?: Promise<void> };

  constructor(
    private readonly credentials: CredentialStore,
    private readonly refresh: (refreshToken: string) => Promise<HttpServiceResponse<AuthTokenReply>>,
  ) {}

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

  /** Whether the held access token was rejected. It is refreshed only on the next 401. */
  isAccessRefused(): boolean {
    return this.credentials.current?.accessToken === this.refusedAccessToken;
  }

  /** Makes a client renew an expired token before it sends a request, and after a 401. */
  install({ interceptors }: AxiosInstance): void {
    interceptors.request.use(this.tokenRenewalInterceptor, undefined, { runWhen: this.hasStaleToken });
    interceptors.response.use(this.tokenExchangeInterceptor);
  }

  /**
   * Resends a request that got a 401 with a valid token. Concurrent 401s are handled one at a time: the first refreshes
   * the tokens and the others reuse them.
   */
  readonly tokenExchangeInterceptor: ResponseHook = async (reply) => {
    const refused = this.credentials.current;
    // The refresh request runs while the lock is held, so handling its own 401 here would deadlock.
    if (reply.status !== HttpStatusCode.UNAUTHORIZED || !refused || isRefresh(reply.config)) return reply;

    const release = await this.mutex.lock();
    let accessToken: string;
    let secondReply: Promise<AxiosResponse>;
    try {
      if (!this.credentials.current) return reply;
      const isRenewalDue = this.credentials.current === refused && this.isRenewalDue(refused);
      if (isRenewalDue && !(await this.renewAcrossTabs())) return reply;
      accessToken = this.credentials.current.accessToken;
      secondReply = directClient.request(withToken(reply.config, accessToken));
    } catch (failure) {
      this.reportRenewalFailure(failure);
      return reply;
    } finally {
      release();
    }
    const { status } = await secondReply;
    if (status === HttpStatusCode.UNAUTHORIZED) this.refusedAccessToken = accessToken;
    return secondReply;
  };

  /** The other clients also send a replaced token, until the message with the new one reaches them. */
  private readonly hasStaleToken = (request: InternalAxiosRequestConfig): boolean => {
    const held = this.credentials.current;
    if (!held || isRefresh(request)) return false;
    return isExpired(held) || request.headers.get('Authorization') !== `Bearer ${held.accessToken}`;
  };

  private readonly tokenRenewalInterceptor = async (request: InternalAxiosRequestConfig) => {
    const held = this.credentials.current;
    if (!held) return request;
    if (isExpired(held) && this.earlyRenewal?.accessToken !== held.accessToken) {
      this.earlyRenewal = { accessToken: held.accessToken, done: this.renewEarly(held) };
    }
    await this.earlyRenewal?.done;
    // After a sign-out or a change of user during the wait, the request goes out as it was made.
    return this.credentials.current?.userId === held.userId
      ? withToken(request, this.credentials.current.accessToken)
      : request;
  };

  private async renewEarly(expired: IdentityCredentials): Promise<void> {
    const release = await this.mutex.lock();
    try {
      if (this.credentials.current === expired) await this.renewAcrossTabs();
    } catch (failure) {
      this.reportRenewalFailure(failure);
    } finally {
      release();
    }
  }

  private isRenewalDue(credentials: IdentityCredentials): boolean {
    return credentials.accessToken === this.refusedAccessToken || isExpired(credentials);
  }

  private renewAcrossTabs(): Promise<boolean> {
    return withTabLock(this.credentials.key, () => this.renewCredentials());
  }

  private reportRenewalFailure(failure: unknown): void {
    const tag = LumetraErrorNames.IdentityApiServiceTokenExchangeInterceptor;
    this.crashlytics.recordError(maskedFailure(failure), tag);
  }

  /** Resolves to whether there is a new token. Another browser tab may have refreshed it already. */
  private async renewCredentials(): Promise<boolean> {
    const stored = await this.credentials.readStored();
    if (stored && stored.userId !== this.credentials.current?.userId) return false;
    if (stored && stored.accessToken !== this.credentials.current?.accessToken)
      this.credentials.holdAndPublish(stored);
    const held = this.credentials.current;
    if (!held || this.isRefreshRefused()) return false;
    if (!this.isRenewalDue(held)) return true;

    this.crashlytics.log('tokenExchangeInterceptor this.credentials.current', maskSecrets(held));
    const response = await this.refresh(held.refreshToken);
    this.crashlytics.log('authWithRefreshToken Response', maskSecrets(response));
    if (!response.isSuccessful) {
      // An ended session is no fault: the account may have been deleted on another device.
      if (isServiceError(response, HttpStatusCode.UNAUTHORIZED)) this.refusedRefreshToken = held.refreshToken;
      else this.reportRenewalFailure(new Error('Cannot exchange tokens!'));
      LumetraPubSub.publish(new RefreshTokenFailedPubSubData());
      return false;
    }
    // Do not restore the old account after a sign-out or an account change during the request.
    if (this.credentials.current !== held) return false;
    await this.save(credentialsFrom(response.data));
    return true;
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

function withToken(request: InternalAxiosRequestConfig, accessToken: string): InternalAxiosRequestConfig {
  request.headers.set('Authorization', `Bearer ${accessToken}`);
  return request;
}
