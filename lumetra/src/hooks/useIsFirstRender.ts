import { useEffect, useRef } from 'react';

/** True during the first render only. */
export function useIsFirstRender(): boolean {
  'use no memo';
  const isFirst = useRef(true);
  useEffect(() => {
    isFirst.current = false;
  }, []);
  // eslint-disable-next-line react-hooks/refs -- state would itself cause a second render
  return isFirst.current;
}
