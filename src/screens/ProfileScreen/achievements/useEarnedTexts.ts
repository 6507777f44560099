import type { SummaryBadge } from '@orlenta/contract';
import { useDateFormatter, useLocalization } from '@orlenta/lumetra';

import { localizeCount } from '#/localization/localizeCount';

/** When a badge was earned and, if more than once, how often. */
export function useEarnedTexts() {
  const localization = useLocalization();
  const dateFormatter = useDateFormatter();
  return ({ earnedDate, earnedCount }: Pick<SummaryBadge, 'earnedDate' | 'earnedCount'>) => ({
    dateText: earnedDate ? dateFormatter.formatDate(earnedDate, 'dateFormat7') : undefined,
    countText:
      earnedCount > 1 ? localizeCount('awardsScreen_awardCount_text', earnedCount, localization) : undefined,
  });
}
