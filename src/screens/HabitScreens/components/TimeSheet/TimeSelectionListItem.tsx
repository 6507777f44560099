import { useLocalization } from '@orlenta/lumetra';

import { DetailRow } from '../DetailSheet/DetailRow';
import { TimeBottomSheet } from './TimeBottomSheet';
import type { TimeSelectionData } from './TimeSelectionData';
import { useTimeText } from './useTimeText';

interface TimeSelectionListItemProps {
  data: TimeSelectionData;
  onApplyPress: (time: TimeSelectionData) => void;
}

export function TimeSelectionListItem(props: TimeSelectionListItemProps) {
  const { localize } = useLocalization();
  return (
    <DetailRow
      {...props}
      title={localize('habitScreen_banner_time_text')}
      value={useTimeText(props.data)}
      Sheet={TimeBottomSheet}
    />
  );
}
