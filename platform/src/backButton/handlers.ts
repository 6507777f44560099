/** Returns true when it has handled the press, or false to pass it to the earlier handlers. */
export type BackButtonHandler = () => boolean;

const handlers: { handle: BackButtonHandler }[] = [];
let blockCount = 0;

export function addHandler(handle: BackButtonHandler): () => void {
  const entry = { handle };
  handlers.push(entry);
  return () => {
    const index = handlers.indexOf(entry);
    if (index >= 0) handlers.splice(index, 1);
  };
}

export function addBlock(): () => void {
  blockCount++;
  return () => void blockCount--;
}

export const isBlocked = (): boolean => blockCount > 0;

export const isListening = (): boolean => isBlocked() || handlers.length > 0;

/** Returns whether the press was handled. */
export const onBackPress = (): boolean => isBlocked() || handlers.toReversed().some(({ handle }) => handle());
