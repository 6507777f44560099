import { useEffect, useRef, useState } from 'react';

import { useLocalization } from '../../provider';
import { useLumetraToaster } from '../../toaster';

/** The response of a REST call, or the result of a sign-in. */
interface Outcome {
  isSuccessful: boolean;
  errorMessage?: string;
  error?: { errorMessage?: string | null };
}

/**
 * Sends one request at a time and shows its failure in a toast. `send` resolves to true when the screen should go on:
 * the request succeeded and the screen is still open.
 */
export function useRequest() {
  const { localize } = useLocalization();
  const { showErrorMessage } = useLumetraToaster();
  const [isLoading, setIsLoading] = useState(false);
  // A second press can come before the render that shows the button as busy.
  const isSending = useRef(false);
  const isMounted = useRef(false);

  useEffect(() => {
    isMounted.current = true;
    return () => void (isMounted.current = false);
  }, []);

  async function send(request: () => Promise<Outcome>): Promise<boolean> {
    if (isSending.current) return false;
    isSending.current = true;
    setIsLoading(true);
    const { isSuccessful, errorMessage, error } = await request().finally(() => {
      isSending.current = false;
      setIsLoading(false);
    });
    if (!isSuccessful) {
      showErrorMessage(errorMessage || error?.errorMessage || localize('global_iapErrorMessage_text'));
    }
    return isSuccessful && isMounted.current;
  }

  return { send, isLoading };
}
