import { useLocalization, useLumetraToaster } from '@orlenta/lumetra';
import { openShareSheet } from '@orlenta/platform';

/** Opens the share sheet, and resolves to whether it could. A browser without one copies the link instead. */
export function useShareText() {
  const { localize } = useLocalization();
  const { showSuccessMessage } = useLumetraToaster();
  return async (content: { message: string; title?: string; url?: string }): Promise<boolean> => {
    const outcome = await openShareSheet(content).catch(() => undefined);
    if (outcome === 'copied') showSuccessMessage(localize('discover_linkCopied'));
    return outcome !== undefined;
  };
}
