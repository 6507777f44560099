import { resolveService } from '../../container/LumetraDependencyContainer';
import { AuthorizedApiService } from '../identity/AuthorizedApiService';

/** Token "IPeriodApiService": the logs and period entries of the logging sheet. Register it as a singleton. */
export class PeriodApiService extends AuthorizedApiService {
  constructor() {
    const { periodApiHost } = resolveService('IApiSettings');
    if (!periodApiHost) throw new Error('IApiSettings has no periodApiHost.');
    super({ baseUrl: periodApiHost });
  }
}

declare module '../../container/Services' {
  interface Services {
    IPeriodApiService: PeriodApiService;
  }
}
