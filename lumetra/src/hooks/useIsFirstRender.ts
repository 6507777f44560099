import { useEffect, useRef } from 'react';

/** True while the component renders for the first time, false ever after. */
export function useIsFirstRender(): boolean {
  'use no memo';
  const isFirst = useRef(true);
  useEffect(() => {
    isFirst.current = false;
  }, []);
  // eslint-disable-next-line react-hooks/refs -- a state would bring about the very render that it tells of
  return isFirst.current;
}
