import { resolveService } from '../../container/LumetraDependencyContainer';
import type { ApiSettings } from '../http/ApiSettings';
import { AuthorizedApiService } from '../identity/AuthorizedApiService';

/** Token "IInsightApiService": the stories. */
export class InsightApiService extends AuthorizedApiService {
  constructor() {
    const { insightApiHost, clientId } = resolveService<ApiSettings>('IApiSettings');
    super({ baseUrl: insightApiHost, additionalHeaders: { 'X-Application': clientId } });
    this.identityApi.registerResponseInterceptorForSuccess(this.APIFailSimulatorInterceptor);
  }
}
