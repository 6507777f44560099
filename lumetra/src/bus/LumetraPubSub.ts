import PubSub from 'pubsub-js';

import type { LumetraPubSubData } from './LumetraPubSubData';

/** Receives the topic and the message. Pass the same function to `unsubscribe`. */
export type LumetraPubSubHandler<Message extends LumetraPubSubData = LumetraPubSubData> = (
  topic: string,
  message: Message,
) => void;

type AnyHandler = LumetraPubSubHandler<never>;

const topicsOfHandler = new Map<AnyHandler, Set<string>>();

/**
 * The one topic bus of the app.
 *
 * `publishSync` returns when every handler has run, `publish` delivers in a later task.
 * A handler that throws stops neither the next one nor the publisher.
 *
 * @example
 * LumetraPubSub.subscribe(AuthLoginPubSubData.token, onLogin);
 * LumetraPubSub.publish(new AuthLoginPubSubData({ userId }));
 * LumetraPubSub.unsubscribe(onLogin);
 */
export const LumetraPubSub = {
  publish(message: LumetraPubSubData): void {
    PubSub.publish(message.token, message);
  },

  publishSync(message: LumetraPubSubData): void {
    PubSub.publishSync(message.token, message);
  },

  /** Subscribing the same handler to the same topic again has no effect. */
  subscribe<Message extends LumetraPubSubData>(topic: string, handler: LumetraPubSubHandler<Message>): void {
    const topics = topicsOfHandler.get(handler) ?? new Set();
    if (topics.has(topic)) return;
    topicsOfHandler.set(handler, topics.add(topic));
    PubSub.subscribe(topic, handler as PubSubJS.SubscriptionListener<Message>);
  },

  /** Ends all subscriptions of the handler, also for a delivery that is already queued. */
  unsubscribe(handler: AnyHandler): void {
    if (!topicsOfHandler.delete(handler)) return;
    PubSub.unsubscribe(handler as (topic: string) => void);
  },

  clearAllSubscriptions(): void {
    topicsOfHandler.clear();
    PubSub.clearAllSubscriptions();
  },
};
