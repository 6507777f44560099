import { type RefObject, type SetStateAction, useRef, useState } from 'react';

/**
 * Component state with a ref that can be read before the next render.
 * The caller assigns the ref itself; the setter only updates the state.
 */
export function useStateWithRef<Value>(
  initialValue: Value,
): [Value, (next: SetStateAction<Value>) => void, RefObject<Value>] {
  const [value, setValue] = useState(initialValue);
  const reference = useRef(initialValue);
  return [value, setValue, reference];
}
