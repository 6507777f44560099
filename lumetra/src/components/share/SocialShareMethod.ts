/** The targets of `LumetraShare`. The numbers go into analytics, and differ from those of the app's own table. */
export enum SocialShareMethod {
  INSTAGRAM_STORIES = 0,
  TWITTER = 1,
  FACEBOOK = 2,
  OTHER = 3,
}
