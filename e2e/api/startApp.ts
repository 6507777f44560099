import {
  CommandBus,
  LumetraPubSub,
  QueryProcessor,
  useAuthenticationStore,
  INITIAL_AUTH_STORE_STATE,
} from '@orlenta/lumetra';
import { container } from 'tsyringe';

import { DotEnv } from '#/config/DotEnv';
import type { AppApiService } from '#/services/api/AppApiService';
import { registerApiServices } from '#/services/api/register';
import { registerAuthenticationServices } from '#/services/authentication/register';
import { registerCQRSServices } from '#/services/cqrs/register';
import { registerHabitCalendarServices } from '#/services/habitCalendar/register';
import { registerHabitHandlers } from '#/services/habits/register';
import { registerJournalHandlers } from '#/services/journal/register';
import { registerOpenAppLogService } from '#/services/openAppLog/register';
import { resolveService } from '#/services/serviceLocator';
import { CREDENTIAL_SETTINGS } from '#/services/startSteps';
import { registerUserHandlers } from '#/services/user/register';
import { forgetFormerPerson } from '#/startup/forgetFormerPerson';
import {
  INITIAL_HABIT_CALENDAR_STORE_STATE,
  INITIAL_USER_STORE_STATE,
  useHabitCalendarStore,
  useUserStore,
} from '#/stores';

import { bindFakes, newDevice } from '../../lumetra/src/services/testing/fakes';

/** Starts the app's services without screens, on a new device or on one with stored data. */
export async function startApp(serverUrl: string, device = newDevice()) {
  const { reports } = bindFakes(serverUrl, device);
  DotEnv.VELORA_IDENTITY_API_HOST = serverUrl;
  DotEnv.VELORA_APP_API_HOST = serverUrl;
  DotEnv.VELORA_INSIGHT_API_HOST = serverUrl;
  DotEnv.VELORA_ACHIEVEMENT_API_HOST = serverUrl;
  registerAuthenticationServices();
  registerApiServices();
  registerCQRSServices();
  registerUserHandlers();
  registerHabitHandlers();
  registerJournalHandlers();
  registerHabitCalendarServices();
  registerOpenAppLogService();
  // Signing in and out starts and stops the polling for badges, which these tests do not need.
  container.registerInstance('IAchievementsService', { init() {}, reset() {} });
  // Pop-ups need a screen.
  container.registerInstance('IPopUpQueue', { pushItem() {}, pushItems() {}, clearQueue() {} });
  container.registerInstance('INotificationPermissionController', {});
  container.registerInstance('IUserPropertiesSetterExecutor', { async execute() {} });
  // Handlers, subscriptions and stores are module state; reset them as a new process would.
  LumetraPubSub.clearAllSubscriptions();
  forgetFormerPerson();
  Object.assign(CommandBus, { commandHandlers: undefined, asyncCommandHandlers: undefined });
  Object.assign(QueryProcessor, { queryExecutors: undefined, asyncQueryExecutors: undefined });
  useAuthenticationStore.setState(INITIAL_AUTH_STORE_STATE);
  useUserStore.setState(INITIAL_USER_STORE_STATE);
  useHabitCalendarStore.setState(INITIAL_HABIT_CALENDAR_STORE_STATE);

  const identityApi = resolveService('IdentityApiService');
  await identityApi.init(CREDENTIAL_SETTINGS);
  const authentication = resolveService('IAuthenticationService');
  await authentication.init();
  return {
    device,
    reports,
    identityApi,
    authentication,
    // Tests also send what the contract does not allow.
    appApi: resolveService('IAppApiService') as AppApiService,
    commandBus: resolveService('ICommandBus'),
    queryProcessor: resolveService('IQueryProcessor'),
  };
}
