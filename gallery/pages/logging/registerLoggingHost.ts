/*
 * Registers the services, handlers and query executors that the logging sheet needs outside the
 * app. Health data comes from an in-memory store and period data from `InMemoryPeriodApi`, while
 * the command, query and tab handlers are the library's own, apart from the summary header
 * executor. `registerLoggingHost` has to run before anything that resolves these services is
 * rendered.
 */
import {
  AppleHealthService,
  CommandBus,
  DeleteLogCommandHandler,
  DeletePeriodHistoryCommandHandler,
  EmotionLoggingTabHandler,
  GetLogQueryExecutor,
  GetPeriodHistoryByDateQueryExecutor,
  type GetSummaryHeaderDataQuery,
  GoogleHealthConnectService,
  type IAsyncQueryExecutor,
  InsertLogCommandHandler,
  InsertMultipleLogCommandHandler,
  InsertOrUpdatePeriodHistoryCommandHandler,
  LumetraIdentityAPIService,
  MenstruationLoggingTabHandler,
  NotesLoggingTabHandler,
  OvulationTestLoggingTabHandler,
  PillLoggingTabHandler,
  PregnancyPerksLoggingTabHandler,
  QueryProcessor,
  SexLoggingTabHandler,
  SupplementsLoggingTabHandler,
  SymptomsLoggingTabHandler,
  SyncLoggingStoreCommandHandler,
  VaginalDischargeLoggingTabHandler,
  WeightLoggingTabHandler,
} from '@orlenta/lumetra';
import {
  appleHealthModule,
  createInMemoryHealthStore,
  healthConnectModule,
  systemName,
} from '@orlenta/platform';
import dayjs from 'dayjs';

import { registerFactory, registerList, registerSingleton } from '#/services/registration';

import { InMemoryPeriodApi } from './InMemoryPeriodApi';

class SummaryHeaderExecutor implements IAsyncQueryExecutor<GetSummaryHeaderDataQuery> {
  /**
   * Has to match the name of the query that this executor answers.
   */
  readonly identifier = 'GetSummaryHeaderDataQuery';

  async executeAsync({ date }: GetSummaryHeaderDataQuery) {
    // 'dddd' gives the full weekday name, such as 'Wednesday', rather than a date.
    return dayjs(date).format('dddd');
  }
}

class SampleAppleHealthService extends AppleHealthService {
  /**
   * Takes no arguments and passes the options itself, because `registerSingleton` is given only
   * the class.
   */
  constructor() {
    super({ permissions: { read: ['Weight'], write: ['Weight'] } });
  }
}

/** Everything that a host of the logging sheet registers. The app must not: its journal has a "DeleteLogCommand" too. */
export function registerLoggingHost(): void {
  // One store backs both health modules, so either platform starts from the same single weight of
  // 61.44 kg.
  const health = createInMemoryHealthStore({
    kilograms: [{ time: '2024-05-01T08:00:00.000Z', value: 61.44 }],
  });
  // Both modules are supplied on every platform, and the choice between them is left to the
  // service registered below.
  appleHealthModule.supply(async () => health.appleHealth);
  healthConnectModule.supply(async () => health.healthConnect);
  // Grants Health Connect reading only, whereas the Apple service above asks to read and write
  // weights.
  registerFactory('IClientConfigGetter', () => ({
    get: () => ({ googleHealthConnectPermissions: [{ accessType: 'read', recordType: 'Weight' }] }),
  }));
  // Anything other than 'ios' gets the Health Connect service.
  registerSingleton(
    'IHealthKitService',
    systemName === 'ios' ? SampleAppleHealthService : GoogleHealthConnectService,
  );

  // The '.invalid' domain is reserved and never resolves, so a request that slipped past the
  // in-memory adapter would fail instead of reaching a server.
  const host = 'https://in-memory.invalid';
  registerFactory('IApiSettings', () => ({
    identityApiHost: host,
    insightApiHost: host,
    periodApiHost: host,
    clientId: 'gallery',
  }));
  registerSingleton('IdentityApiService', LumetraIdentityAPIService);
  registerSingleton('IPeriodApiService', InMemoryPeriodApi);

  registerSingleton('ICommandBus', CommandBus);
  registerSingleton('IQueryProcessor', QueryProcessor);
  // The shorthand makes each class name its key, so renaming a class also changes the key it is
  // registered under.
  registerList('IAsyncQueryExecutor', {
    GetLogQueryExecutor,
    GetPeriodHistoryByDateQueryExecutor,
    SummaryHeaderExecutor,
  });
  registerList('IAsyncCommandHandler', {
    DeleteLogCommandHandler,
    DeletePeriodHistoryCommandHandler,
    InsertLogCommandHandler,
    InsertMultipleLogCommandHandler,
    InsertOrUpdatePeriodHistoryCommandHandler,
    SyncLoggingStoreCommandHandler,
  });
  // A tab id passed to the sheet needs its handler in this list; a new tab has to be added here
  // too.
  registerList('ILoggingTabHandler', {
    EmotionLoggingTabHandler,
    MenstruationLoggingTabHandler,
    NotesLoggingTabHandler,
    OvulationTestLoggingTabHandler,
    PillLoggingTabHandler,
    PregnancyPerksLoggingTabHandler,
    SexLoggingTabHandler,
    SupplementsLoggingTabHandler,
    SymptomsLoggingTabHandler,
    VaginalDischargeLoggingTabHandler,
    WeightLoggingTabHandler,
  });
}
