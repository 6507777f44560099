import type { LocalizationKey } from '@orlenta/lumetra';
import { type SocialApp, systemName } from '@orlenta/platform';

import { SocialShareMethod } from '#/constants/SocialShareMethod';

import { SvgFacebook, SvgInstagram, SvgOthers, SvgTikTok } from './drawings';
import { FacebookSharerAndroid, FacebookSharerIos, InstagramStoriesSharer, NativeSharer } from './sharers';

const { INSTAGRAM_STORIES, FACEBOOK, TIKTOK, OTHER } = SocialShareMethod;

export const SHARERS = {
  [INSTAGRAM_STORIES]: InstagramStoriesSharer,
  [FACEBOOK]: systemName === 'ios' ? FacebookSharerIos : FacebookSharerAndroid,
  [OTHER]: NativeSharer,
};

export interface ShareTarget {
  id: SocialShareMethod;
  title: LocalizationKey;
  Icon: typeof SvgOthers;
  /** The target is disabled when this app is missing. */
  app?: SocialApp;
  /** Chooses the sharer, and is reported as the event's platform. */
  method: keyof typeof SHARERS;
}

// prettier-ignore
export const SHARE_TARGETS: ShareTarget[] = [
  { id: INSTAGRAM_STORIES, title: 'motivationShareScreen_Instagram_text', Icon: SvgInstagram, app: 'instagram', method: INSTAGRAM_STORIES },
  { id: FACEBOOK, title: 'motivationShareScreen_Facebook_text', Icon: SvgFacebook, app: 'facebook', method: FACEBOOK },
  { id: TIKTOK, title: 'motivationShareScreen_Tiktok_text', Icon: SvgTikTok, app: 'tiktok', method: OTHER },
  { id: OTHER, title: 'motivationShareScreen_Other_text', Icon: SvgOthers, method: OTHER },
];
