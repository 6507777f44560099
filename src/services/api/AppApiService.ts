import { AuthorizedApiService, simulateFailure } from '@orlenta/lumetra';

import { AppConfig, DotEnv } from '#/config/AppConfigIndex';
import { IdentityAPIFail500SimulatorResponseData } from '#/constants/simulatedServerFailure';

/** Token "IAppApiService": the REST client for habits, logs, the journal, user details and Discover. */
export class AppApiService extends AuthorizedApiService {
  protected override readonly guestPaths = ['/api/v1/habit', '/api/v1/log'];
  readonly OnlyIdentityAPIFailSimulatorInterceptor = simulateFailure(
    'OnlyIdentityAPIFailSimulatorEntry',
    IdentityAPIFail500SimulatorResponseData,
  );

  constructor() {
    super({
      baseUrl: DotEnv.VELORA_APP_API_HOST,
      debugLogEnabled: AppConfig.debugLogEnabledForHttpService,
    });
    this.identityApi.registerResponseInterceptorForSuccess(this.OnlyIdentityAPIFailSimulatorInterceptor);
  }
}
