import { getTimeZone } from '@orlenta/platform';
import axios, { type AxiosInstance, type InternalAxiosRequestConfig } from 'axios';

import { resolveService } from '../../container/LumetraDependencyContainer';
import { apiErrorOf, isServiceError, type HttpServiceResponse } from '../http/HttpServiceResponse';
import { HttpStatusCode } from '../http/HttpStatusCode';
import { LumetraHttpService } from '../http/LumetraHttpService';
import { maskSecrets } from '../http/maskSecrets';
import { type CredentialSettings, CredentialStore } from './CredentialStore';
import { TokenRenewal, type ResponseHook } from './TokenRenewal';
import {
  isTokenReply,
  type AuthTokenReply,
  type AuthTokenRequest,
  type IdentityCredentials,
  type IdentityUser,
  type RegisterMatchRequest,
} from './types';

const TOKEN_PATH = '/auth/token';

/**
 * Other pages of the domain can give a browser so many cookies for this path that the server refuses every request.
 * Only axios' fetch adapter can leave them out.
 */
const resendWithoutCookies: ResponseHook = (reply) => {
  // nginx answers such a request itself, with a page and another status.
  const isFromProxy = reply.status === HttpStatusCode.BAD_REQUEST && /^\s*</.test(String(reply.data));
  const isTooLarge = isFromProxy || reply.status === HttpStatusCode.REQUEST_HEADER_FIELDS_TOO_LARGE;
  return isTooLarge ? axios.request({ ...reply.config, adapter: 'fetch', withCredentials: false }) : reply;
};

/**
 * Token "IdentityApiService": accounts, and the credentials of the one that is signed in. Every REST client
 * calls `installTokenInterceptors`, so that an expired token is renewed once for all of them.
 */
export class LumetraIdentityAPIService extends LumetraHttpService {
  /** Loading data after a failed renewal would only ask for the next renewal. */
  protected override readonly unchangingPaths = [TOKEN_PATH];
  private readonly clientId = resolveService('IApiSettings').clientId;
  private readonly credentials = new CredentialStore((held) => this.setBearerToken(held?.accessToken));
  private readonly renewal = new TokenRenewal(
    this.credentials,
    (token) => this.authWithRefreshToken(token),
    () => this.auth(this.tokenRequest({ grant_type: 'session_cookie' })),
  );
  private readonly checks = new Map<ResponseHook, number>();
  private restoring?: Promise<void>;
  private initialUserInfo?: IdentityUser;

  /** Installed by every REST client, so that one lock and one set of credentials serve them all. */
  readonly tokenExchangeInterceptor = this.renewal.tokenExchangeInterceptor;

  constructor() {
    super({ baseUrl: resolveService('IApiSettings').identityApiHost });
    this.httpClient.interceptors.response.use(resendWithoutCookies);
  }

  /** Restores the stored credentials once. A later call loads the user record if an offline start could not. */
  async init(settings: CredentialSettings): Promise<void> {
    await (this.restoring ??= this.restoreCredentials(settings));
    await this.recoverSession();
  }

  /** Resolves to false while the server may still have a session of this browser: see `TokenRenewal`. */
  async recoverSession(): Promise<boolean> {
    const isKnown = await this.renewal.recoverSession();
    if (!this.getCredentials() || this.getInitialUserInfo()) return isKnown;
    await this.loadInitialUserInfo();
    // When the stored session has ended, the browser may have another one.
    return this.getCredentials() ? isKnown : this.recoverSession();
  }

  /** Whether the browser had deleted the credentials, and `recoverSession` has brought them back. */
  wasStorageEmptied(): boolean {
    return this.renewal.wasStorageEmptied;
  }

  /** See `CredentialStore`. */
  changeSession<Result>(work: () => Promise<Result>): Promise<Result> {
    return this.credentials.changeSession(work);
  }

  /** See `CredentialStore`. */
  followOtherTabs(): Promise<boolean> {
    return this.credentials.followOtherTabs();
  }

  override getCredentials(): IdentityCredentials | undefined {
    return this.credentials.current;
  }

  /** The user record that was read while the app started. */
  getInitialUserInfo(): IdentityUser | undefined {
    const isSameUser = this.initialUserInfo?.id === this.getCredentials()?.userId;
    return isSameUser ? this.initialUserInfo : undefined;
  }

  /** Stores what a sign-in has brought. */
  setCredentials(credentials: IdentityCredentials): Promise<void> {
    return this.renewal.save(credentials);
  }

  async resetCredentials(): Promise<void> {
    const userId = this.getCredentials()?.userId;
    this.credentials.holdAndPublish(undefined);
    await this.credentials.removeStoredOf(userId);
  }

  async auth(request: AuthTokenRequest): Promise<HttpServiceResponse<AuthTokenReply>> {
    const response = await this.post<AuthTokenReply>(TOKEN_PATH, request, {
      'Content-Type': 'application/x-www-form-urlencoded',
    });
    if (!response.isSuccessful || isTokenReply(response.data)) return response;
    // A response without tokens must not replace valid credentials.
    return { isSuccessful: false, statusCode: response.statusCode, error: apiErrorOf(response.data) };
  }

  authWithRefreshToken(refreshToken: string) {
    const request = this.tokenRequest({ grant_type: 'refresh_token', refresh_token: refreshToken });
    this.crashlytics.log('AuthWithRefreshToken requestModel', maskSecrets(request));
    return this.auth(request);
  }

  getUserInfo() {
    return this.get<IdentityUser>('/api/v1/user');
  }

  updateUser(data: { name?: string; surname?: string }) {
    return this.post('/api/v1/user', data);
  }

  /**
   * An account can be deleted only once, so all requests for it share a key: when the first response was lost, the
   * server repeats it, although the account and its tokens are gone.
   */
  deleteUser() {
    return this.delete('/api/v1/user', undefined, {
      'Idempotency-Key': `delete ${this.getCredentials()?.userId}`,
    });
  }

  sendDeviceInfo(model: object) {
    return this.post<{ id: string }>('/api/v1/device', model);
  }

  logout(data: { refreshToken: string | null; deviceId?: string }) {
    return this.post('/api/v1/device/logout', data);
  }

  /** Ends a session that this device has not taken over. */
  endSession(accessToken: string) {
    return this.post('/api/v1/device/logout', {}, { Authorization: `Bearer ${accessToken}` });
  }

  /** Whether the server has refused the refresh token that is held. */
  isRefreshRefused(): boolean {
    return this.renewal.isRefreshRefused();
  }

  /** Whether the server has ended the session. A 401 alone is not enough: the refresh may only have failed. */
  isSessionEnded({ statusCode }: HttpServiceResponse): boolean {
    return statusCode === HttpStatusCode.UNAUTHORIZED && (this.isRefreshRefused() || !this.getCredentials());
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
  installTokenInterceptors(client: AxiosInstance): void {
    this.renewal.install(client);
  }

  private tokenRequest(grant: { grant_type: string; refresh_token?: string }): AuthTokenRequest {
    return {
      client_id: this.clientId,
      timezone: getTimeZone(),
      ui_locales: this.localization.getLanguage(),
      ...grant,
    };
  }

  private async restoreCredentials(settings: CredentialSettings): Promise<void> {
    await this.credentials.restore(settings);
    this.installTokenInterceptors(this.httpClient);
    this.httpClient.interceptors.request.use(this.requestHeaderInterceptor, undefined, { synchronous: true });
  }

  private async loadInitialUserInfo(): Promise<void> {
    const response = await this.getUserInfo();
    this.initialUserInfo = response.data;
    const isAccountGone = isServiceError(response, HttpStatusCode.NOT_FOUND);
    if (!isAccountGone && !this.isSessionEnded(response)) return;
    const userId = this.getCredentials()?.userId;
    this.credentials.hold(undefined);
    await this.credentials.removeStoredOf(userId);
  }

  private readonly requestHeaderInterceptor = (request: InternalAxiosRequestConfig) => {
    request.headers.set('Accept-Language', this.localization.getLanguage());
    request.headers.set('X-Application', this.clientId);
    return request;
  };
}

declare module '../../container/Services' {
  interface Services {
    IdentityApiService: LumetraIdentityAPIService;
  }
}
