import { formatTimeOfDay, type LumetraModalRef, useLocalization } from '@orlenta/lumetra';
import { useRef } from 'react';
import { Keyboard } from 'react-native';

import { HabitSelectionListItem } from '../HabitScreenBody/HabitSelectionListItem';
import { TimeBottomSheet } from './TimeBottomSheet';
import { getTimeText } from './timeOfDay';
import type { TimeSelectionData } from './TimeSelectionData';

interface TimeSelectionListItemProps {
  data: TimeSelectionData;
  onApplyPress: (time: TimeSelectionData) => void;
}

export function TimeSelectionListItem({ data, onApplyPress }: TimeSelectionListItemProps) {
  const { localize, languageTag } = useLocalization();
  const modal = useRef<LumetraModalRef>(null);
  return (
    <>
      <HabitSelectionListItem
        title={localize('habitScreen_banner_time_text')}
        selectedValue={
          getTimeText(data, (seconds) => formatTimeOfDay(seconds, languageTag)) ??
          localize('habitScreen_banner_time_choice_anytime_text')
        }
        onPress={() => {
          Keyboard.dismiss();
          modal.current?.show();
        }}
      />
      <TimeBottomSheet
        timeModalRef={modal}
        data={data}
        onApplyButton={(time) => {
          modal.current?.hide();
          onApplyPress(time);
        }}
      />
    </>
  );
}
