import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { LumetraContainer } from '../../../components/container';
import type { LocalizationKey } from '../../../localization';
import { LumetraText } from '../../../primitives';
import { useLocalization } from '../../../provider';
import { scaleWidth } from '../../../scaling';
import { LumetraLoggingId } from '../../data/LumetraLoggingId';

interface CustomizeLogsListItemProps {
  logItem: LumetraLoggingId;
  LeftIcon?: ReactNode;
  RightIcon?: ReactNode;
}

const LABELS: Record<LumetraLoggingId, LocalizationKey> = {
  [LumetraLoggingId.Menstruation]: 'calendarScreen_loggingModal_tab_1_text',
  [LumetraLoggingId.VaginalDischarge]: 'calendarScreen_loggingModal_tab_2_text',
  [LumetraLoggingId.Emotion]: 'calendarScreen_loggingModal_tab_3_text',
  [LumetraLoggingId.Symptoms]: 'calendarScreen_loggingModal_tab_4_text',
  [LumetraLoggingId.Weight]: 'calendarScreen_loggingModal_tab_5_text',
  [LumetraLoggingId.OvulationTest]: 'calendarScreen_loggingModal_tab_6_text',
  [LumetraLoggingId.Sex]: 'calendarScreen_loggingModal_tab_7_text',
  [LumetraLoggingId.Temperature]: 'calendarScreen_loggingModal_tab_8_text',
  [LumetraLoggingId.Notes]: 'calendarScreen_loggingModal_tab_9_text',
  [LumetraLoggingId.PregnancyPerks]: 'loggingSheet_listItem_perks_text',
  [LumetraLoggingId.Supplements]: 'loggingSheet_listItem_supplements_text',
  [LumetraLoggingId.Pill]: 'loggingSheet_listItem_pill_text',
};

/** A row of the host's screen on which the user chooses and orders the tabs. */
export function CustomizeLogsListItem({ logItem, LeftIcon, RightIcon }: CustomizeLogsListItemProps) {
  const { localize } = useLocalization();
  return (
    <LumetraContainer style={styles.row}>
      {LeftIcon}
      <View style={styles.label}>
        <LumetraText variant="body1Regular">{localize(LABELS[logItem])}</LumetraText>
      </View>
      {RightIcon}
    </LumetraContainer>
  );
}

export { CustomizeLogsListItem as LumetraCustomizeLogsListItem };

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center' },
  label: { flex: 1, marginStart: scaleWidth(12) },
});
