import { messageOf } from '@orlenta/lumetra';

import { PubSubToken } from '#/constants/AppConstantsIndex';

/** Carries the route of the tab that was switched to. */
export class InternalTabSwitchedPubSubData extends messageOf<string>(PubSubToken.INTERNAL_TAB_SWITCHED) {}
