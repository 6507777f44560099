import { useLumetraToaster } from '@orlenta/lumetra';

import { useService } from '#/services/serviceLocator';

/** An identical message is not shown again within this time. */
const REPEAT_SUPPRESSION_MS = 5000;

let last = { text: '', time: 0 };

/**
 * Shows an error toast with the server's message, or a general one. When several requests fail together, as after a
 * lost connection, the toast appears once.
 */
export function useFailureMessage(): (errorMessage?: string | null) => void {
  const localization = useService('ILocalizationService');
  const { showErrorMessage } = useLumetraToaster();
  return (errorMessage) => {
    const text = errorMessage || localization.localize('global_iapErrorMessage_text');
    const time = Date.now();
    if (text === last.text && time - last.time < REPEAT_SUPPRESSION_MS) return;
    last = { text, time };
    showErrorMessage(text);
  };
}
