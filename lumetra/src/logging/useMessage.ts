import { useEffect, useEffectEvent } from 'react';

import { LumetraPubSub, type LumetraPubSubData } from '../bus';

type MessageClass<Message> = { token: string } & (new (...data: never[]) => Message);

/** Calls the latest `handler` for every message of the class, as long as `isListening` holds. */
export function useMessage<Message extends LumetraPubSubData>(
  { token }: MessageClass<Message>,
  handler: (message: Message) => void,
  isListening = true,
): void {
  const handle = useEffectEvent(handler);
  useEffect(() => {
    if (!isListening) return;
    const listener = (_: string, message: Message) => handle(message);
    LumetraPubSub.subscribe(token, listener);
    return () => LumetraPubSub.unsubscribe(listener);
  }, [token, isListening]);
}
