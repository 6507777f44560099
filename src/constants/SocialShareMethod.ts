/** The targets of the app's own share screens. `LumetraShare` numbers its targets differently. */
export enum SocialShareMethod {
  INSTAGRAM_STORIES = 0,
  TWITTER = 1,
  FACEBOOK = 2,
  TIKTOK = 3,
  OTHER = 4,
}
