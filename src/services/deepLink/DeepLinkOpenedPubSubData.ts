import { PubSubToken } from '#/constants/AppConstantsIndex';
import { messageOf } from '#/messages/messageOf';

/** Carries the accepted link with its source. */
export class DeepLinkOpenedPubSubData extends messageOf<string>(PubSubToken.DEEP_LINK_OPENED) {}
