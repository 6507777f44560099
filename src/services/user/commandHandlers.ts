import type { UserDetail } from '@orlenta/contract';
import {
  type HttpServiceResponse,
  type IAsyncCommandHandler,
  LatestGuard,
  LumetraPubSub,
  reportOutcome,
} from '@orlenta/lumetra';

import { ResetHabitsAndPersonalDataPubSubData, UserStoreSynchronizedPubSubData } from '#/messages';
import { useUserStore } from '#/stores';

import type { EndpointClient } from '../api/EndpointClient';
import { reportFailure } from '../cqrs/reportFailure';
import { resolveService } from '../serviceLocator';
import {
  type InsertOrUpdateOpenAppLogCommand,
  type InsertOrUpdateUserOnboardingDataCommand,
  type ResetUserDataCommand,
  ResetUserDataType,
  SyncUserStoreCommand,
} from './commands';
import { OnboardingCompletePubSubData, ResetHabitsDataPubSubData } from './messages';
import { GetUserDetailQuery, GetUserSummaryQuery } from './queries';

export class InsertOrUpdateOnboardingDataCommandHandler implements IAsyncCommandHandler<InsertOrUpdateUserOnboardingDataCommand> {
  readonly identifier = 'InsertOrUpdateUserOnboardingData';
  private readonly queryProcessor = resolveService('IQueryProcessor');
  private readonly appApi = resolveService('IAppApiService');

  async handleAsync(command: InsertOrUpdateUserOnboardingDataCommand): Promise<void> {
    const userDetailResponse = await this.queryProcessor.processAsync(new GetUserDetailQuery());
    if (!userDetailResponse.isSuccessful)
      return this.fail(command, userDetailResponse, { userDetailResponse });

    // The server replaces the record as a whole.
    const userDetail: Partial<UserDetail> = { ...userDetailResponse.data, ...command.model };
    const response = await this.appApi.post('/api/v1/user/onboard', userDetail);
    if (!response.isSuccessful) return this.fail(command, response, { response });
    LumetraPubSub.publish(new OnboardingCompletePubSubData(userDetail));
    reportOutcome(command, response);
  }

  private fail(
    command: InsertOrUpdateUserOnboardingDataCommand,
    response: HttpServiceResponse,
    details: Record<string, HttpServiceResponse>,
  ): void {
    reportOutcome(command, response);
    const tag = 'InsertOrUpdateOnboardingDataCommandHandler.handleAsync';
    reportFailure('InsertOrUpdateUserOnboardingDataCommand failed.', tag, details);
  }
}

export class SyncUserStoreCommandHandler implements IAsyncCommandHandler<SyncUserStoreCommand> {
  readonly identifier = 'SyncUserStoreCommand';
  private readonly queryProcessor = resolveService('IQueryProcessor');
  private readonly requests = new LatestGuard();

  async handleAsync(command: SyncUserStoreCommand): Promise<void> {
    const accept = this.requests.startReload();
    const response = await this.queryProcessor.processAsync(new GetUserSummaryQuery());
    command.statusCode = response.statusCode;
    command.result = response.isSuccessful;
    if (!response.isSuccessful || !accept()) return;

    useUserStore.setState({ userSummary: response.data });
    if (response.data) LumetraPubSub.publish(new UserStoreSynchronizedPubSubData());
    void resolveService('IUserPropertiesSetterExecutor').execute(response.data);
  }
}

export class ResetUserDataCommandHandler implements IAsyncCommandHandler<ResetUserDataCommand> {
  readonly identifier = 'ResetUserDataCommand';
  private readonly appApi = resolveService('IAppApiService');
  private readonly commandBus = resolveService('ICommandBus');

  async handleAsync(command: ResetUserDataCommand): Promise<void> {
    const response = await this.appApi.post(`/api/v1/user/reset?dataType=${command.dataType}`);
    if (response.isSuccessful) {
      if (command.dataType === ResetUserDataType.ALL) await this.reloadAfterFullReset();
      else LumetraPubSub.publish(new ResetHabitsDataPubSubData());
    }
    reportOutcome(command, response);
  }

  private async reloadAfterFullReset(): Promise<void> {
    const sync = new SyncUserStoreCommand();
    await this.commandBus.sendAsync(sync);
    LumetraPubSub.publish(new ResetHabitsAndPersonalDataPubSubData());
    // The new summary closes the signed-in screens. If the sync fails they stay open and must reload.
    if (!sync.result) LumetraPubSub.publish(new ResetHabitsDataPubSubData());
  }
}

export class InsertOrUpdateOpenAppLogCommandHandler implements IAsyncCommandHandler<InsertOrUpdateOpenAppLogCommand> {
  readonly identifier = 'InsertOrUpdateOpenAppLogCommand';
  private readonly identityApi: EndpointClient = resolveService('IdentityApiService');

  async handleAsync(command: InsertOrUpdateOpenAppLogCommand): Promise<void> {
    const response = await this.identityApi.post('/api/v1/user/open-app/log', { date: command.date });
    reportOutcome(command, response);
    if (response.isSuccessful) return;
    const tag = 'InsertOrUpdateOpenAppLogCommandHandler.handleAsync';
    reportFailure('InsertOrUpdateOpenAppLogCommand failed.', tag, { response });
  }
}

export const userCommandHandlers = {
  InsertOrUpdateOnboardingDataCommandHandler,
  SyncUserStoreCommandHandler,
  ResetUserDataCommandHandler,
  InsertOrUpdateOpenAppLogCommandHandler,
};
