import { resolveService } from '#/services/serviceLocator';

/** The id of each remote-configuration document in force; null for a document that has none. */
export function getRemoteConfigIds() {
  const documents = resolveService('IRemoteConfigJsonGetter');
  return {
    local_notification_config: documents.get('local_notification_config').localNotificationConfigId,
    localizations_config: null,
    banner_config: documents.get('banner_config').bannerConfigId,
    insights_config: documents.get('insights_config').insightsConfigId,
    onboarding_config: documents.get('onboarding_config').id,
    rate_us_config: documents.get('rate_us_config').rateUsConfigId,
    external_authenticators_config: documents.get('external_authenticators_config').configId,
    walkthrough_config: documents.get('walkthrough_config').walkthroughConfigId,
    achievements_config: documents.get('achievements_config').achievementsConfigId,
    motivation_config: documents.get('motivation_config').motivationConfigId,
    calendar_screen_initial_tab_config: documents.get('calendar_screen_initial_tab_config')
      .calendarScreenInitialTabConfigId,
    braze_config: null,
    app_icon_config: documents.get('app_icon_config').appIconConfigId,
    habit_streaks_config: documents.get('habit_streaks_config').habitStreaksConfigId,
  };
}
