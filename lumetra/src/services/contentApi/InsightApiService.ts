import { resolveService } from '../../container/LumetraDependencyContainer';
import { AuthorizedApiService } from '../identity/AuthorizedApiService';

/** Token "IInsightApiService": the stories. */
export class InsightApiService extends AuthorizedApiService {
  constructor() {
    const { insightApiHost, clientId } = resolveService('IApiSettings');
    super({ baseUrl: insightApiHost, additionalHeaders: { 'X-Application': clientId } });
    this.identityApi.registerResponseInterceptorForSuccess(this.APIFailSimulatorInterceptor);
  }
}

declare module '../../container/Services' {
  interface Services {
    IInsightApiService: InsightApiService;
  }
}
