import { type RefObject, type SetStateAction, useRef, useState } from 'react';

/**
 * A value of one screen that can also be read before the screen is redrawn.
 * The caller assigns the reference itself; the setter only redraws.
 */
export function useStateWithRef<Value>(
  initialValue: Value,
): [Value, (next: SetStateAction<Value>) => void, RefObject<Value>] {
  const [value, setValue] = useState(initialValue);
  const reference = useRef(initialValue);
  return [value, setValue, reference];
}
