import { type Command, useLumetraToaster, useSingleTask } from '@orlenta/lumetra';

import { resolveService } from '#/services/serviceLocator';

import { useFailureMessage } from './useFailureMessage';

type Outcome = Pick<Command, 'result' | 'errorMessage' | 'isOfPreviousUser'>;

/** A command, or a function for a change that is not a single command. */
type Change = Command | (() => Promise<Outcome>);

async function outcomeOf(change: Change): Promise<Outcome> {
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
  const { hideErrorMessage } = useLumetraToaster();
  const { run, isBusy } = useSingleTask();

  const send = (change: Change) =>
    run(async () => {
      hideErrorMessage();
      const { result, errorMessage, isOfPreviousUser } = await outcomeOf(change);
      if (!result && !isOfPreviousUser) showFailure(errorMessage);
      return result === true;
    });
  return { send, isBusy };
}
