import { messageOf } from '@orlenta/lumetra';

import { PubSubToken } from '#/constants/AppConstantsIndex';

/** Carries the accepted link with its source. */
export class DeepLinkOpenedPubSubData extends messageOf<string>(PubSubToken.DEEP_LINK_OPENED) {}
