import type { Command } from '@orlenta/lumetra';
import { useEffect, useRef, useState } from 'react';

import { resolveService } from '#/services/serviceLocator';

import { useFailureMessage } from './useFailureMessage';

type Outcome = Pick<Command, 'result' | 'errorMessage'>;

/** A command, or a function for a change that is not a single command. */
type Change = Command | (() => Promise<Outcome>);

async function run(change: Change): Promise<Outcome> {
  try {
    if (typeof change === 'function') return await change();
    await resolveService('ICommandBus').sendAsync(change);
    return change;
  } catch (error) {
    resolveService('ICrashlyticsService').recordError(error, 'useCommand');
    return { result: false };
  }
}

/**
 * Sends one change at a time and shows its failure in a toast. `send` resolves to true when the screen should go on:
 * the change succeeded and the component is still mounted. A call while `isBusy` sends nothing.
 *
 * @example
 * const { send, isBusy } = useCommand();
 * const save = async () => {
 *   if (await send(new SaveCommand(draft))) navigation.goBack();
 * };
 */
export function useCommand(): { send: (change: Change) => Promise<boolean>; isBusy: boolean } {
  const showFailure = useFailureMessage();
  const [isBusy, setIsBusy] = useState(false);
  // A second press can come before the render that shows the button as busy.
  const isSending = useRef(false);
  const isMounted = useRef(false);

  useEffect(() => {
    isMounted.current = true;
    return () => void (isMounted.current = false);
  }, []);

  const send = async (change: Change) => {
    if (isSending.current) return false;
    isSending.current = true;
    setIsBusy(true);
    const { result, errorMessage } = await run(change);
    isSending.current = false;
    setIsBusy(false);
    if (!result) showFailure(errorMessage);
    return result === true && isMounted.current;
  };
  return { send, isBusy };
}
