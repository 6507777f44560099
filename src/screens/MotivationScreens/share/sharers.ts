import { openShareSheet, shareToApp, showFacebookPhotoDialog } from '@orlenta/platform';

import { DotEnv } from '#/config/DotEnv';
import { resolveService } from '#/services/serviceLocator';

/** Hands one picture to one target. */
export abstract class SharerBase {
  protected readonly crashlytics = resolveService('ICrashlyticsService');
  protected abstract readonly crashTag: string;

  constructor(protected readonly imageUrl: string) {}

  /** Never rejects: a failure goes to the crash reports. */
  async share(): Promise<void> {
    try {
      await this.send();
    } catch (error) {
      this.crashlytics.recordError(error, this.crashTag);
    }
  }

  protected abstract send(): Promise<unknown>;
}

export class FacebookSharerIos extends SharerBase {
  protected readonly crashTag = 'FacebookSharerIos.share';

  protected send() {
    return showFacebookPhotoDialog(this.imageUrl);
  }
}

export class FacebookSharerAndroid extends SharerBase {
  protected readonly crashTag = 'FacebookSharerAndroid.share';

  protected send() {
    return shareToApp({ app: 'facebook', imageUri: this.imageUrl });
  }
}

export class InstagramStoriesSharer extends SharerBase {
  protected readonly crashTag = 'InstagramStoriesSharer.share';

  protected send() {
    return shareToApp({
      app: 'instagram',
      backgroundImage: this.imageUrl,
      facebookAppId: DotEnv.FACEBOOK_APP_ID,
    });
  }
}

export class NativeSharer extends SharerBase {
  protected readonly crashTag = 'NativeSharer.share';

  protected send() {
    return openShareSheet({ imageUri: this.imageUrl });
  }
}
