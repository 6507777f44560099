import { LumetraPubSubData } from '@orlenta/lumetra';

import type { PubSubToken } from '#/constants/AppConstantsIndex';

/**
 * Base of a message class: sets its topic and its payload type.
 *
 * @example
 * export class HabitItemSkippedPubSubData extends messageOf<string>(PubSubToken.HABIT_ITEM_SKIPPED) {}
 * LumetraPubSub.publish(new HabitItemSkippedPubSubData(habitId));
 */
export function messageOf<Data = undefined>(topic: keyof typeof PubSubToken) {
  return class extends LumetraPubSubData<Data> {
    static readonly token = topic;
    constructor(...[data]: [Data] extends [undefined] ? [] : [data: Data]) {
      super(topic, data);
    }
  };
}
