import { DotEnv } from '#/config/DotEnv';

/** The back end names its own pictures by their path. */
export const badgePictureUrl = (address = ''): string =>
  address.startsWith('/') ? DotEnv.VELORA_ACHIEVEMENT_API_HOST + address : address;
