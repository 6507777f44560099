import { getTimeZone } from '@orlenta/platform';
import type { InternalAxiosRequestConfig } from 'axios';

import { LumetraPubSub } from '../../bus/LumetraPubSub';
import { AccessTokenUpdatedPubSubData } from '../../bus/messages';
import { resolveService } from '../../container/LumetraDependencyContainer';
import { LumetraHttpService, type LumetraHttpServiceOptions } from '../http/LumetraHttpService';
import { APIFail500SimulatorResponseData, simulateFailure } from './simulatedFailure';

/**
 * A REST client that sends the user's token, language and time zone, and refreshes an expired token. Construct it
 * after the identity client's `init`, which does not publish a restored token.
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
    // The token interceptors come first, so that the simulator does not hide a real 401 from them.
    this.identityApi.installTokenInterceptors(this.httpClient);
    this.httpClient.interceptors.response.use(this.APIFailSimulatorInterceptor);
    this.httpClient.interceptors.request.use(this.requestHeaderInterceptor, undefined, { synchronous: true });
  }

  override getCredentials() {
    return this.identityApi.getCredentials();
  }

  private readonly onAccessTokenUpdateListener = (_: string, { data }: AccessTokenUpdatedPubSubData) =>
    this.setBearerToken(data?.accessToken);

  private readonly requestHeaderInterceptor = (request: InternalAxiosRequestConfig) => {
    request.headers.set('Accept-Language', this.localization.getLanguage());
    // It decides on which day a change falls, and the user may have travelled since the last token.
    request.headers.set('X-Time-Zone', getTimeZone());
    return request;
  };
}
