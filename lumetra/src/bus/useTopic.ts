import { useEffect, useEffectEvent } from 'react';

import { LumetraPubSub } from './LumetraPubSub';
import type { LumetraPubSubData } from './LumetraPubSubData';

/** A message class, such as `AuthLoginPubSubData`. */
interface MessageClass<Data> {
  readonly token: string;
  readonly prototype: LumetraPubSubData<Data>;
}

/**
 * Subscribes while the component is mounted. The handler may change with every render.
 *
 * @example
 * useTopic(AuthLoginPubSubData, ({ userId }) => greet(userId));
 * useTopic([AUTH_LOGIN, AUTH_LOGOUT], reload);
 */
export function useTopic<Data>(message: MessageClass<Data>, handler: (data: Data) => unknown): void;
export function useTopic(topics: string | readonly string[], handler: () => unknown): void;
export function useTopic(
  source: MessageClass<unknown> | string | readonly string[],
  handler: (data: unknown) => unknown,
): void {
  // Joined into one string, so that an inline array does not resubscribe on every render.
  const topics = typeof source === 'string' ? source : 'token' in source ? source.token : source.join();
  const onMessage = useEffectEvent(handler);

  useEffect(() => {
    if (!topics) return;
    const listener = (_topic: string, message: LumetraPubSubData) => void onMessage(message.data);
    topics.split(',').forEach((topic) => LumetraPubSub.subscribe(topic, listener));
    return () => LumetraPubSub.unsubscribe(listener);
  }, [topics]);
}
