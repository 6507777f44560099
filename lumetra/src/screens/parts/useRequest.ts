import { useSingleTask } from '../../hooks';
import { useLocalization } from '../../provider';
import { useLumetraToaster } from '../../toaster';

/** The response of a REST call, or the result of a sign-in. */
interface Outcome {
  isSuccessful: boolean;
  errorMessage?: string;
  error?: { errorMessage?: string | null; isOfPreviousUser?: true };
  /** The form itself shows what failed. */
  isShownInForm?: boolean;
}

/**
 * Sends one request at a time and shows its failure in a toast. `send` resolves to true when the screen should go on:
 * the request succeeded and the screen is still open.
 */
export function useRequest() {
  const { localize } = useLocalization();
  const { showErrorMessage, hideErrorMessage } = useLumetraToaster();
  const { run, isBusy } = useSingleTask();

  const send = (request: () => Promise<Outcome>) =>
    run(async () => {
      hideErrorMessage();
      const { isSuccessful, errorMessage, error, isShownInForm } = await request();
      if (!isSuccessful && !isShownInForm && !error?.isOfPreviousUser) {
        showErrorMessage(errorMessage || error?.errorMessage || localize('global_iapErrorMessage_text'));
      }
      return isSuccessful;
    });

  return { send, isLoading: isBusy };
}
