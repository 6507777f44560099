import { useEffect, useRef } from 'react';

/** True during the first render only. */
export function useIsFirstRender(): boolean {
  'use no memo';
  const isFirst = useRef(true);
  useEffect(() => {
    isFirst.current = false;
  }, []);
  // eslint-disable-next-line react-hooks/refs -- a state would bring about the very render that it tells of
  return isFirst.current;
}
