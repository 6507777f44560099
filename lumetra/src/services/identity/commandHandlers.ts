import { LumetraPubSub } from '../../bus/LumetraPubSub';
import { IdentityUserUpdatePubSubData } from '../../bus/messages';
import { resolveService } from '../../container/LumetraDependencyContainer';
import { LatestGuard } from '../../utilities/LatestGuard';
import { useAuthenticationStore } from '../authentication/useAuthenticationStore';
import type { Command } from '../commandBus/Command';
import type { IAsyncCommandHandler } from '../commandBus/ICommandBus';
import { reportOutcome } from '../commandBus/reportOutcome';
import type { HttpServiceResponse } from '../http/HttpServiceResponse';
import {
  SyncIdentityUserInfoStoreCommand,
  type ApproveTermsCommand,
  type ChangeProfilePhotoCommand,
  type DeleteProfilePhotoCommand,
  type UpdateIdentityUserCommand,
} from './commands';
import { watchSignedInUser } from './watchSignedInUser';

export class SyncIdentityUserInfoStoreCommandHandler implements IAsyncCommandHandler<SyncIdentityUserInfoStoreCommand> {
  readonly identifier = 'SyncIdentityUserInfoStoreCommand';
  private readonly identityApi = resolveService('IdentityApiService');
  private readonly requests = new LatestGuard();

  async handleAsync(command: SyncIdentityUserInfoStoreCommand): Promise<void> {
    const isLatest = this.requests.start();
    const isSameUser = watchSignedInUser();
    const { userInfo } = useAuthenticationStore.getState();
    const response = await this.identityApi.getUserInfo();
    // A sign-up during the request keeps the user id, but stores a newer record.
    const isSameRecord = userInfo === useAuthenticationStore.getState().userInfo;
    if (response.isSuccessful && isLatest() && isSameUser() && isSameRecord)
      useAuthenticationStore.setState({ userInfo: response.data });
    reportOutcome(command, response);
  }
}

/** Changes the account on the server, then reloads the user record. */
abstract class AccountCommandHandler<Handled extends Command> implements IAsyncCommandHandler<Handled> {
  abstract readonly identifier: string;
  protected readonly identityApi = resolveService('IdentityApiService');
  private readonly commandBus = resolveService('ICommandBus');

  protected abstract change(command: Handled): Promise<HttpServiceResponse>;

  async handleAsync(command: Handled): Promise<void> {
    const response = await this.change(command);
    if (response.isSuccessful) await this.commandBus.sendAsync(new SyncIdentityUserInfoStoreCommand());
    reportOutcome(command, response);
  }
}

export class ApproveTermsCommandHandler extends AccountCommandHandler<ApproveTermsCommand> {
  readonly identifier = 'ApproveTermsCommand';

  protected change() {
    return this.identityApi.approveTerms();
  }
}

export class DeleteProfilePhotoCommandHandler extends AccountCommandHandler<DeleteProfilePhotoCommand> {
  readonly identifier = 'DeleteProfilePhotoCommand';

  protected change() {
    return this.identityApi.deletePhoto();
  }
}

export class ChangeProfilePhotoCommandHandler extends AccountCommandHandler<ChangeProfilePhotoCommand> {
  readonly identifier = 'ChangeProfilePhotoCommand';

  protected change({ imageUrl }: ChangeProfilePhotoCommand) {
    return this.identityApi.changePhoto({ imageUrl });
  }
}

export class UpdateIdentityUserCommandHandler extends AccountCommandHandler<UpdateIdentityUserCommand> {
  readonly identifier = 'UpdateIdentityUserCommand';

  protected change({ userInfoData }: UpdateIdentityUserCommand) {
    return this.identityApi.updateUser(userInfoData);
  }

  override async handleAsync(command: UpdateIdentityUserCommand): Promise<void> {
    await super.handleAsync(command);
    const { userInfo } = useAuthenticationStore.getState();
    if (command.result && userInfo) LumetraPubSub.publish(new IdentityUserUpdatePubSubData(userInfo));
  }
}
