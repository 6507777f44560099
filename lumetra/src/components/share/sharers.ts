import { openShareSheet, shareToApp } from '@orlenta/platform';

import { resolveService } from '../../container/LumetraDependencyContainer';

/** Shares an image with one target. It reports its own failures and never rejects. */
export interface Sharer {
  share(imageUri: string, backgroundColor: string, facebookAppId: string): Promise<void>;
}

export abstract class DefaultSharerBase implements Sharer {
  protected readonly crashlytics = resolveService('ICrashlyticsService');

  protected abstract send(...picture: Parameters<Sharer['share']>): Promise<unknown>;

  async share(...picture: Parameters<Sharer['share']>): Promise<void> {
    try {
      await this.send(...picture);
    } catch (error) {
      this.crashlytics.recordError(error, 'LumetraDefaultSharer.share');
    }
  }
}

export class DefaultFacebookSharer extends DefaultSharerBase {
  protected send(imageUri: string) {
    return shareToApp({ app: 'facebook', imageUri });
  }
}

export class DefaultInstagramSharer extends DefaultSharerBase {
  protected send(stickerImage: string, color: string, facebookAppId: string) {
    return shareToApp({
      app: 'instagram',
      stickerImage,
      backgroundTopColor: color,
      backgroundBottomColor: color,
      facebookAppId,
    });
  }
}

export class DefaultTwitterSharer extends DefaultSharerBase {
  protected send(imageUri: string) {
    return shareToApp({ app: 'twitter', imageUri });
  }
}

export class DefaultNativeSharer extends DefaultSharerBase {
  protected send(imageUri: string) {
    return openShareSheet({ imageUri });
  }
}
