import { AuthorizedApiService } from '@orlenta/lumetra';

import { AppConfig, DotEnv } from '#/config/AppConfigIndex';

import type { EndpointClient } from '../api/EndpointClient';

const NOTIFICATION_PATH = '/api/v1/badge/notification';

/** Token "AchievementsApiService": the REST client of the badges API. */
export class AchievementsApiService extends AuthorizedApiService {
  /** The poller records one error for a whole outage. */
  protected override readonly unreportedPaths = [NOTIFICATION_PATH];

  private readonly endpoints: EndpointClient = this;

  constructor() {
    super({
      baseUrl: DotEnv.VELORA_ACHIEVEMENT_API_HOST,
      debugLogEnabled: AppConfig.debugLogEnabledForHttpService,
      additionalHeaders: { 'X-Application': DotEnv.VELORA_CLIENT_ID },
    });
  }

  /** Start-up calls it to have the client built once the stored sign-in is known; the constructor does the work. */
  init(): void {}

  getBadges() {
    return this.endpoints.get('/api/v1/badge');
  }

  getBadgesSummary() {
    return this.endpoints.get('/api/v1/badge/summary');
  }

  getBadgesNotification() {
    return this.endpoints.get(NOTIFICATION_PATH);
  }
}
