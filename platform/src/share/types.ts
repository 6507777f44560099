export type SocialApp = 'facebook' | 'instagram' | 'tiktok' | 'twitter';

export interface ShareContent {
  /** From `captureView`. */
  imageUri?: string;
  message?: string;
  title?: string;
  /** A web address. */
  url?: string;
}

/** A browser without a share sheet downloads a picture and copies a text. */
export type ShareOutcome = 'shared' | 'cancelled' | 'downloaded' | 'copied';

export type AppShare =
  | { app: 'facebook' | 'twitter'; imageUri: string; message?: string }
  | {
      /** Opens a new story. */
      app: 'instagram';
      facebookAppId: string;
      backgroundImage?: string;
      stickerImage?: string;
      backgroundTopColor?: string;
      backgroundBottomColor?: string;
    };
