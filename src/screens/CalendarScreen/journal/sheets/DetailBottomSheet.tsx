import type { LogEntry } from '@orlenta/contract';
import {
  LumetraButton,
  LumetraModal,
  type LumetraModalRef,
  LumetraText,
  ModalTitle,
  scaleHeight,
  scaleWidth,
  SCREEN_HEIGHT,
  useDateFormatter,
  useLocalization,
  useScreenBottomDistance,
} from '@orlenta/lumetra';
import { type Ref, useImperativeHandle, useRef, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { IS_IOS } from '#/constants/AppConstantsIndex';
import { Events } from '#/constants/events';
import { useTypedLumetraTheme } from '#/hooks';
import { logEvent } from '#/services/events/logEvent';

import { getMoodLogDataFromApiLogData } from '../../reflection/moodLogData';
import { ReflectionSummary, SummaryBackground } from './ReflectionSummary';

export interface DetailBottomSheetRef {
  show: (logGroups: LogEntry[][]) => void;
  hide: () => void;
}

interface DetailBottomSheetProps {
  ref: Ref<DetailBottomSheetRef>;
  loading: boolean;
  onEditPress: () => void;
  onDeletePress: () => void;
}

/** The whole reflection of a day, with the buttons to delete and to edit it. */
export function DetailBottomSheet({ ref, loading, onEditPress, onDeletePress }: DetailBottomSheetProps) {
  const { getColor } = useTypedLumetraTheme().themeValueProvider;
  const { localize } = useLocalization();
  const { formatDate } = useDateFormatter();
  const bottom = useScreenBottomDistance() + scaleHeight(IS_IOS ? 8 : 20);
  const modal = useRef<LumetraModalRef>(null);
  const [logGroups, setLogGroups] = useState<LogEntry[][]>([]);
  const summary = getMoodLogDataFromApiLogData(logGroups);

  const hide = () => modal.current?.hide();
  useImperativeHandle(ref, () => ({
    show(groups) {
      setLogGroups(groups);
      modal.current?.show();
      logEvent(Events.REFLECTION_SUMMARY_DISPLAYED);
    },
    hide,
  }));

  return (
    <LumetraModal ref={modal} position="bottom" swipeDisabled onBackdropPress={hide}>
      {summary && <SummaryBackground {...summary} />}
      <ScrollView
        showsVerticalScrollIndicator={false}
        style={styles.body}
        contentContainerStyle={[styles.content, { paddingBottom: bottom }]}
      >
        <ModalTitle>
          <LumetraText variant="headline1" alignSelf="center" textAlign="center">
            {formatDate(logGroups[0]?.[0]?.date, 'dateFormat8')}
          </LumetraText>
        </ModalTitle>
        {summary && <ReflectionSummary {...summary} />}
        <View style={styles.buttons}>
          <View style={styles.button}>
            <LumetraButton
              size="large"
              loading={loading}
              title={localize('dailyReflectionSummarySheet_deleteButton_text')}
              color={getColor('globalUiCoolGray800')}
              bgColor={getColor('globalUiCoolGray100')}
              tapColor={getColor('globalUiCoolGray200')}
              numberOfLines={1}
              adjustsFontSizeToFit
              onPress={onDeletePress}
            />
          </View>
          <View style={styles.button}>
            <LumetraButton
              size="large"
              loading={loading}
              title={localize('dailyReflectionSummarySheet_editButton_text')}
              numberOfLines={1}
              adjustsFontSizeToFit
              onPress={onEditPress}
            />
          </View>
        </View>
      </ScrollView>
    </LumetraModal>
  );
}

const styles = StyleSheet.create({
  body: { maxHeight: SCREEN_HEIGHT * 0.9 },
  content: { gap: scaleHeight(28), paddingTop: scaleHeight(32), paddingHorizontal: scaleWidth(24) },
  buttons: { flexDirection: 'row', gap: scaleWidth(16) },
  button: { flex: 1 },
});
