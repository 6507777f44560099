import { LumetraPubSubData } from './LumetraPubSubData';

/**
 * Base of a message class: sets its topic and its payload type.
 *
 * @example
 * export class ItemSkippedPubSubData extends messageOf<string>('ITEM_SKIPPED') {}
 * LumetraPubSub.publish(new ItemSkippedPubSubData(id));
 */
export function messageOf<Data = undefined>(topic: string) {
  return class extends LumetraPubSubData<Data> {
    static readonly token = topic;
    constructor(...[data]: [Data] extends [undefined] ? [] : [data: Data]) {
      super(topic, data);
    }
  };
}
