import { getTimeZone, withTabLock, onKeychainEntryChange, restartApp } from '@orlenta/platform';
import axios, { type AxiosInstance, type AxiosResponse, type InternalAxiosRequestConfig } from 'axios';

import { LumetraPubSub } from '../../bus/LumetraPubSub';
import { AccessTokenUpdatedPubSubData, RefreshTokenFailedPubSubData } from '../../bus/messages';
import { LumetraErrorNames } from '../../constants/LumetraErrorNames';
import { resolveService } from '../../container/LumetraDependencyContainer';
import { apiErrorOf, type HttpServiceResponse } from '../http/HttpServiceResponse';
import { HttpStatusCode } from '../http/HttpStatusCode';
import { LumetraHttpService } from '../http/LumetraHttpService';
import { maskedFailure, maskSecrets } from '../http/maskSecrets';
import { LumetraMutex } from './LumetraMutex';
import {
  credentialsFrom,
  isTokenReply,
  type AuthTokenReply,
  type AuthTokenRequest,
  type IdentityCredentials,
  type IdentityUser,
  type RegisterMatchRequest,
} from './types';

export type ResponseHook = (reply: AxiosResponse) => AxiosResponse | Promise<AxiosResponse>;

/** A token counts as expired this much earlier, so that it outlasts its request and a slightly slow clock. */
const EXPIRY_MARGIN_MS = 60_000;

/** Has no interceptors, because it resends requests that have already passed them. */
const directClient = axios.create();

/**
 * Token "IdentityApiService": accounts, and the credentials of the one that is signed in. Every REST client
 * calls `installTokenInterceptors`, so that an expired token is renewed once for all of them.
 */
export class LumetraIdentityAPIService extends LumetraHttpService {
  private readonly clientId = resolveService('IApiSettings').clientId;
  private readonly keychain = resolveService('IKeychain');
  private readonly mutex = new LumetraMutex();
  private readonly checks = new Map<ResponseHook, number>();
  private restoring?: Promise<void>;
  private keychainKey = '';
  private credentials?: IdentityCredentials;
  private initialUserInfo?: IdentityUser;
  /** The server rejected this token, and so has ended its session. */
  private refusedRefreshToken?: string;
  /** The server rejected this token although it has not expired by the device's clock. */
  private refusedAccessToken?: string;
  /**
   * The last renewal before a request. A token gets only one: after a failure, or when the device's clock is so far
   * ahead that every token looks expired, the server's 401 decides.
   */
  private earlyRenewal?: { accessToken: string; done?: Promise<void> };

  constructor() {
    super({ baseUrl: resolveService('IApiSettings').identityApiHost });
  }

  /** Restores the stored credentials once. A later call loads the user record if an offline start could not. */
  async init({ keychainKey }: { keychainKey: string }): Promise<void> {
    await (this.restoring ??= this.restoreCredentials(keychainKey));
    if (this.credentials && !this.initialUserInfo) await this.loadInitialUserInfo();
  }

  getCredentials(): IdentityCredentials | undefined {
    return this.credentials;
  }

  /** The user record that was read while the app started. */
  getInitialUserInfo(): IdentityUser | undefined {
    return this.initialUserInfo;
  }

  async setCredentials(credentials: IdentityCredentials): Promise<void> {
    // A new token looks expired only when the device's clock is ahead.
    if (isExpired(credentials)) this.earlyRenewal = { accessToken: credentials.accessToken };
    this.applyAndPublishCredentials(credentials);
    await this.keychain.setItem(this.keychainKey, credentials);
  }

  async resetCredentials(): Promise<void> {
    this.applyAndPublishCredentials(undefined);
    await this.removeStoredCredentials();
  }

  async auth(request: AuthTokenRequest): Promise<HttpServiceResponse<AuthTokenReply>> {
    const response = await this.post<AuthTokenReply>('/auth/token', request, {
      'Content-Type': 'application/x-www-form-urlencoded',
    });
    if (!response.isSuccessful || isTokenReply(response.data)) return response;
    // A response without tokens must not replace valid credentials.
    return { isSuccessful: false, statusCode: response.statusCode, error: apiErrorOf(response.data) };
  }

  authWithRefreshToken(refreshToken: string) {
    const request: AuthTokenRequest = {
      client_id: this.clientId,
      timezone: getTimeZone(),
      ui_locales: this.localization.getLanguage(),
      grant_type: 'refresh_token',
      refresh_token: refreshToken,
    };
    this.crashlytics.log('AuthWithRefreshToken requestModel', maskSecrets(request));
    return this.auth(request);
  }

  getUserInfo() {
    return this.get<IdentityUser>('/api/v1/user');
  }

  updateUser(data: { name: string; surname: string }) {
    return this.post('/api/v1/user', data);
  }

  deleteUser() {
    return this.delete('/api/v1/user');
  }

  sendDeviceInfo(model: object) {
    return this.post<{ id: string }>('/api/v1/device', model);
  }

  logout(data: { refreshToken: string | null; deviceId?: string }) {
    return this.withRenewedToken(() => this.post('/api/v1/device/logout', data));
  }

  /** Whether the server has refused the refresh token that is held. */
  isRefreshRefused(): boolean {
    return this.credentials !== undefined && this.credentials.refreshToken === this.refusedRefreshToken;
  }

  /** Whether the server has ended the session. A 401 alone is not enough: the refresh may only have failed. */
  isSessionEnded({ statusCode }: HttpServiceResponse): boolean {
    return statusCode === HttpStatusCode.UNAUTHORIZED && (this.isRefreshRefused() || !this.credentials);
  }

  registerSilent(data: { language: string; timezone: string }) {
    return this.post<{ code?: string; state?: string }>('/api/v1/user/register/silent', data);
  }

  registerMatch(data: RegisterMatchRequest) {
    return this.post('/api/v1/user/register/match', data);
  }

  forgotPassword(data: { email: string }) {
    return this.post('/api/v1/password/forgot', data);
  }

  changePassword(data: { currentPassword: string; newPassword: string }) {
    return this.post('/api/v1/password/change', data);
  }

  changeLanguage(data: { language: string }) {
    return this.post('/api/v1/user/language', data);
  }

  changeCountry(data: { country: string }) {
    return this.post('/api/v1/user/country', data);
  }

  changeTimezone(data: { timezone: string }) {
    return this.post('/api/v1/user/timezone', data);
  }

  getTimezone() {
    return this.get<{ timezone: string }>('/api/v1/user/timezone');
  }

  changePhoto(data: { imageUrl: string }) {
    return this.post('/api/v1/user/photo', data);
  }

  deletePhoto() {
    return this.delete('/api/v1/user/photo');
  }

  /** Requests an upload URL for a picture. */
  uploadFile() {
    return this.post<{ bucket: string; fileName: string; url: string }>('/api/v1/file/upload/url');
  }

  approveTerms() {
    return this.post('/api/v1/user/terms/approve');
  }

  /** Installs `check` as a response interceptor of this client. */
  registerResponseInterceptorForSuccess(check: ResponseHook): void {
    this.checks.set(check, this.httpClient.interceptors.response.use(check));
  }

  removeResponseInterceptorForSuccess(check: ResponseHook): void {
    const id = this.checks.get(check);
    if (id !== undefined) this.httpClient.interceptors.response.eject(id);
    this.checks.delete(check);
  }

  /** Makes a client renew an expired token before it sends a request, and after a 401. */
  installTokenInterceptors({ interceptors }: AxiosInstance): void {
    interceptors.request.use(this.tokenRenewalInterceptor, undefined, { runWhen: this.hasStaleToken });
    interceptors.response.use(this.tokenExchangeInterceptor);
  }

  /**
   * Resends a request that got a 401 with a valid token. Concurrent 401s are handled one at a time: the first refreshes
   * the tokens and the others reuse them.
   */
  readonly tokenExchangeInterceptor: ResponseHook = async (reply) => {
    const refused = this.credentials;
    // The refresh request runs while the lock is held, so handling its own 401 here would deadlock.
    if (reply.status !== HttpStatusCode.UNAUTHORIZED || !refused || isRefresh(reply.config)) return reply;

    const release = await this.mutex.lock();
    let accessToken: string;
    let secondReply: Promise<AxiosResponse>;
    try {
      if (!this.credentials) return reply;
      const isRenewalDue = this.credentials === refused && this.isRenewalDue(refused);
      if (isRenewalDue && !(await this.renewAcrossTabs())) return reply;
      accessToken = this.credentials.accessToken;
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
    const held = this.credentials;
    if (!held || isRefresh(request)) return false;
    return isExpired(held) || request.headers.get('Authorization') !== `Bearer ${held.accessToken}`;
  };

  private readonly tokenRenewalInterceptor = async (request: InternalAxiosRequestConfig) => {
    const held = this.credentials;
    if (!held) return request;
    if (isExpired(held) && this.earlyRenewal?.accessToken !== held.accessToken) {
      this.earlyRenewal = { accessToken: held.accessToken, done: this.renewEarly(held) };
    }
    await this.earlyRenewal?.done;
    // After a sign-out or a change of user during the wait, the request goes out as it was made.
    return this.credentials?.userId === held.userId
      ? withToken(request, this.credentials.accessToken)
      : request;
  };

  private async renewEarly(expired: IdentityCredentials): Promise<void> {
    const release = await this.mutex.lock();
    try {
      if (this.credentials === expired) await this.renewAcrossTabs();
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
    return withTabLock(this.keychainKey, () => this.renewCredentials());
  }

  private reportRenewalFailure(failure: unknown): void {
    const tag = LumetraErrorNames.IdentityApiServiceTokenExchangeInterceptor;
    this.crashlytics.recordError(maskedFailure(failure), tag);
  }

  /** Resolves to whether there is a new token. Another browser tab may have refreshed it already. */
  private async renewCredentials(): Promise<boolean> {
    const stored = await this.keychain.getItem<IdentityCredentials>(this.keychainKey);
    if (stored && stored.userId !== this.credentials?.userId) return false;
    if (stored && stored.accessToken !== this.credentials?.accessToken)
      this.applyAndPublishCredentials(stored);
    const held = this.credentials;
    if (!held || this.isRefreshRefused()) return false;
    if (!this.isRenewalDue(held)) return true;

    this.crashlytics.log('tokenExchangeInterceptor this.credentials', maskSecrets(held));
    const response = await this.authWithRefreshToken(held.refreshToken);
    this.crashlytics.log('authWithRefreshToken Response', maskSecrets(response));
    if (!response.isSuccessful) {
      // An ended session is no fault: the account may have been deleted on another device.
      if (isServiceError(response, HttpStatusCode.UNAUTHORIZED)) this.refusedRefreshToken = held.refreshToken;
      else this.reportRenewalFailure(new Error('Cannot exchange tokens!'));
      LumetraPubSub.publish(new RefreshTokenFailedPubSubData());
      return false;
    }
    // Do not restore the old account after a sign-out or an account change during the request.
    if (this.credentials !== held) return false;
    await this.setCredentials(credentialsFrom(response.data));
    return true;
  }

  private async restoreCredentials(keychainKey: string): Promise<void> {
    this.keychainKey = keychainKey;
    onKeychainEntryChange(keychainKey, () => void this.followOtherTab());
    const stored = await this.keychain.getItem<IdentityCredentials>(keychainKey);
    if (stored) this.applyCredentials(stored);
    this.installTokenInterceptors(this.httpClient);
    this.httpClient.interceptors.request.use(this.requestHeaderInterceptor, undefined, { synchronous: true });
  }

  /** Restarts when another tab has changed the user, so that all tabs share one session. */
  private async followOtherTab(): Promise<void> {
    const stored = await this.keychain.getItem<IdentityCredentials>(this.keychainKey);
    if (stored?.userId !== this.credentials?.userId) restartApp();
  }

  private async loadInitialUserInfo(): Promise<void> {
    const response = await this.withRenewedToken(() => this.getUserInfo());
    this.initialUserInfo = response.data;
    const isAccountGone = isServiceError(response, HttpStatusCode.NOT_FOUND);
    if (!isAccountGone && !this.isSessionEnded(response)) return;
    this.applyCredentials(undefined);
    await this.removeStoredCredentials();
  }

  /**
   * A token that was rejected before its expiry is refreshed only on the next 401, so the request is sent once more.
   */
  private async withRenewedToken<Data>(send: () => Promise<HttpServiceResponse<Data>>) {
    const response = await send();
    const isTokenRefused =
      response.statusCode === HttpStatusCode.UNAUTHORIZED &&
      this.credentials?.accessToken === this.refusedAccessToken;
    return isTokenRefused ? send() : response;
  }

  /** A failure must not stop the sign-out. The server has ended the session, so the next start removes the entry. */
  private async removeStoredCredentials(): Promise<void> {
    try {
      await this.keychain.resetItem(this.keychainKey);
    } catch (failure) {
      this.crashlytics.recordError(failure, 'IdentityApiService.removeStoredCredentials');
    }
  }

  private applyAndPublishCredentials(credentials: IdentityCredentials | undefined): void {
    this.applyCredentials(credentials);
    const accessToken = credentials?.accessToken ?? null;
    LumetraPubSub.publish(new AccessTokenUpdatedPubSubData({ accessToken }));
  }

  private applyCredentials(credentials: IdentityCredentials | undefined): void {
    if (credentials?.userId !== this.credentials?.userId) this.initialUserInfo = undefined;
    this.credentials = credentials;
    this.setBearerToken(credentials?.accessToken);
  }

  private readonly requestHeaderInterceptor = (request: InternalAxiosRequestConfig) => {
    request.headers.set('Accept-Language', this.localization.getLanguage());
    request.headers.set('X-Application', this.clientId);
    return request;
  };
}

/** Whether the error comes from the service itself. A gateway may return any status, but never an error code. */
const isServiceError = ({ statusCode, error }: HttpServiceResponse, status: HttpStatusCode): boolean =>
  statusCode === status && error?.source === 'api' && error.errorCode !== null;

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
