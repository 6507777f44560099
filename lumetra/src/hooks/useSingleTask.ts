import { useRef, useState } from 'react';

import { useIsMounted } from './useIsMounted';

/**
 * Runs one task at a time: a call while `isBusy` runs nothing. `run` resolves to true when the task did and the
 * component is still mounted.
 */
export function useSingleTask() {
  const isMounted = useIsMounted();
  const [isBusy, setIsBusy] = useState(false);
  // A second press can come before the render that shows the button as busy.
  const isRunning = useRef(false);

  async function run(task: () => Promise<boolean>): Promise<boolean> {
    if (isRunning.current) return false;
    isRunning.current = true;
    setIsBusy(true);
    const isSuccessful = await task().finally(() => {
      isRunning.current = false;
      setIsBusy(false);
    });
    return isSuccessful && isMounted();
  }

  return { run, isBusy };
}
