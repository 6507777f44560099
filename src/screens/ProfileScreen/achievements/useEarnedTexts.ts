import type { SummaryBadge } from '@orlenta/contract';
import { useDateFormatter, useLocalization } from '@orlenta/lumetra';

/** When a badge was earned and, if more than once, how often. */
export function useEarnedTexts() {
  const { localize, localizeNum } = useLocalization();
  const dateFormatter = useDateFormatter();
  return ({ earnedDate, earnedCount }: Pick<SummaryBadge, 'earnedDate' | 'earnedCount'>) => ({
    dateText: earnedDate ? dateFormatter.formatDate(earnedDate, 'dateFormat7') : undefined,
    countText:
      earnedCount > 1 ? localize('awardsScreen_awardCount_text', [localizeNum(earnedCount)]) : undefined,
  });
}
