import type { InternalAxiosRequestConfig } from 'axios';

import { LumetraPubSub } from '../../bus/LumetraPubSub';
import { AccessTokenUpdatedPubSubData } from '../../bus/messages';
import { resolveService } from '../../container/LumetraDependencyContainer';
import { LumetraHttpService, type LumetraHttpServiceOptions } from '../http/LumetraHttpService';
import { APIFail500SimulatorResponseData, simulateFailure } from './simulatedFailure';

/**
 * A REST client that speaks for the signed-in user: with their token, renewed when it expires, and in their
 * language. Build it after the identity client's `init`, which announces no stored token.
 */
export class AuthorizedApiService extends LumetraHttpService {
  protected readonly identityApi = resolveService('IdentityApiService');
  protected readonly APIFailSimulatorInterceptor = simulateFailure(
    'APIFailSimulator',
    APIFail500SimulatorResponseData,
  );

  constructor(options: LumetraHttpServiceOptions) {
    super(options);
    const credentials = this.identityApi.getCredentials();
    if (credentials) this.setBearerToken(credentials.accessToken);
    LumetraPubSub.subscribe(AccessTokenUpdatedPubSubData.token, this.onAccessTokenUpdateListener);
    // First the token, then the simulator: a simulated failure must not look like one of the token.
    this.httpClient.interceptors.response.use(this.identityApi.tokenExchangeInterceptor);
    this.httpClient.interceptors.response.use(this.APIFailSimulatorInterceptor);
    this.httpClient.interceptors.request.use(this.requestHeaderInterceptor, undefined, { synchronous: true });
  }

  private readonly onAccessTokenUpdateListener = (_: string, { data }: AccessTokenUpdatedPubSubData) =>
    this.setBearerToken(data?.accessToken);

  private readonly requestHeaderInterceptor = (request: InternalAxiosRequestConfig) => {
    request.headers.set('Accept-Language', this.localization.getLanguage());
    return request;
  };
}
