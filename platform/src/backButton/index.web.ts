import type { BackButtonHandler } from './index';
import { watchBackPresses } from './watchBackPresses';

const handlers: { handle: BackButtonHandler }[] = [];

const watch =
  typeof window === 'undefined'
    ? undefined
    : watchBackPresses(window, {
        isListening: () => handlers.length > 0,
        onBackPress: () => handlers.toReversed().some(({ handle }) => handle()),
      });

export function addBackButtonHandler(handle: BackButtonHandler): () => void {
  const entry = { handle };
  handlers.push(entry);
  watch?.layFloor();
  return () => {
    const index = handlers.indexOf(entry);
    if (index >= 0) handlers.splice(index, 1);
  };
}
