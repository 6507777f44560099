import { useLumetraToaster } from '@orlenta/lumetra';

import { useService } from '#/services/serviceLocator';

/** As long as a toast can be read. */
const READING_TIME = 5000;

let last = { text: '', time: 0 };

/**
 * Says that something failed, in the server's words if it had any. What several parts of a screen meet at once, such
 * as a lost connection, is said once.
 */
export function useFailureMessage(): (errorMessage?: string | null) => void {
  const localization = useService('ILocalizationService');
  const { showErrorMessage } = useLumetraToaster();
  return (errorMessage) => {
    const text = errorMessage || localization.localize('global_iapErrorMessage_text');
    const time = Date.now();
    if (text === last.text && time - last.time < READING_TIME) return;
    last = { text, time };
    showErrorMessage(text);
  };
}
