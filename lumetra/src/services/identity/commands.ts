import { Command } from '../commandBus/Command';

export class ApproveTermsCommand extends Command {
  readonly identifier = 'ApproveTermsCommand';
}

/** Brings the store's copy of the user record up to date. */
export class SyncIdentityUserInfoStoreCommand extends Command {
  readonly identifier = 'SyncIdentityUserInfoStoreCommand';
}

export class DeleteProfilePhotoCommand extends Command {
  readonly identifier = 'DeleteProfilePhotoCommand';
}

export class ChangeProfilePhotoCommand extends Command {
  readonly identifier = 'ChangeProfilePhotoCommand';

  /** `imageUrl` is the public address of the uploaded picture. */
  constructor(readonly imageUrl: string) {
    super();
  }
}

export class UpdateIdentityUserCommand extends Command {
  readonly identifier = 'UpdateIdentityUserCommand';

  /** A name that is left out stays as it is. */
  constructor(readonly userInfoData: { name?: string; surname?: string }) {
    super();
  }
}
