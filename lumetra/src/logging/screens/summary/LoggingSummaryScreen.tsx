import { systemName } from '@orlenta/platform';
import { Fragment } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { LumetraPubSub, useTopic } from '../../../bus';
import { LumetraDivider } from '../../../components/divider';
import { LumetraModalHeader } from '../../../components/modalHeader';
import { IcArrowRight } from '../../../icons';
import { LumetraText, LumetraTouchable } from '../../../primitives';
import { useLocalization, useLumetraTheme } from '../../../provider';
import { scaleHeight, scaleWidth } from '../../../scaling';
import { LumetraLoggingId } from '../../data/LumetraLoggingId';
import { LoggingBottomSheetTabChangePubSubData, LogsCustomizedPubSubData } from '../../data/messages';
import { CustomView, LoggingSummaryListItem } from '../../LoggingComponentsIndex';
import { loggingBottomSheetRef } from '../../sheet/loggingBottomSheetRef';
import { useLoggingBottomSheetPropsStore } from '../../sheet/useLoggingBottomSheetPropsStore';
import { LoggingScreens, tabIdsOf, useLoggingNavigation, useLoggingRoute } from '../routes';
import { useDayTitle } from '../useDayTitle';
import { toSummaryRows } from './summaryItems';
import { useLoggingSummaryScreenData } from './useLoggingSummaryScreenData';

const isAndroid = systemName === 'android';
const MARGIN = { horizontal: scaleWidth(24) };

/** One row for each kind of log, with what the day holds of it. */
export function LoggingSummaryScreen({ onCustomizeButtonPress }: { onCustomizeButtonPress?: () => void }) {
  const { localize } = useLocalization();
  const { themeValueProvider } = useLumetraTheme();
  const { bottom } = useSafeAreaInsets();
  const navigation = useLoggingNavigation();
  const { params } = useLoggingRoute();
  const title = useDayTitle(params.dateIso);
  const renderSummaryHeader = useLoggingBottomSheetPropsStore((props) => props.renderSummaryHeader);
  const rows = toSummaryRows(useLoggingSummaryScreenData().data, tabIdsOf(params));

  useTopic(LogsCustomizedPubSubData, (customLoggingTabIds) => navigation.setParams({ customLoggingTabIds }));

  function loggingSummaryItemOnPress(tabId: LumetraLoggingId) {
    if (isAndroid) LumetraPubSub.publish(new LoggingBottomSheetTabChangePubSubData({ tabId }));
    navigation.navigate(LoggingScreens.LOG, { ...params, initialTabId: tabId });
  }

  return (
    <CustomView style={styles.fill}>
      <LumetraModalHeader
        title={title}
        backgroundColor={themeValueProvider.getColor('globalUiOpacityWhite')}
        onClosePress={isAndroid ? () => loggingBottomSheetRef.current?.hide() : undefined}
      />
      <ScrollView bounces={false} contentContainerStyle={{ paddingBottom: bottom }}>
        {renderSummaryHeader?.(params.summaryHeaderData)}
        <View style={styles.titleRow}>
          <LumetraText variant="headline3">{localize('calendarScreen_dayDetail_title_text')}</LumetraText>
          {onCustomizeButtonPress && <CustomizeButton onPress={onCustomizeButtonPress} />}
        </View>
        {rows.map(({ id, label, logEmojis, logLabelSuffix, disabled }, index) => (
          <Fragment key={`loggingListItem${id}`}>
            {index > 0 && <LumetraDivider margin={MARGIN} />}
            <LoggingSummaryListItem
              label={label}
              emojis={logEmojis}
              suffix={logLabelSuffix}
              hasSensitiveSuffix={id === LumetraLoggingId.Weight}
              disabled={disabled}
              margin={MARGIN}
              onPress={() => loggingSummaryItemOnPress(id)}
            />
          </Fragment>
        ))}
      </ScrollView>
    </CustomView>
  );
}

function CustomizeButton({ onPress }: { onPress: () => void }) {
  const { localize } = useLocalization();
  const color = useLumetraTheme().themeValueProvider.getColor('miradelPrimary900');
  return (
    <LumetraTouchable hitSlop={scaleWidth(12)} onPress={() => onPress()} style={styles.customize}>
      <LumetraText variant="ctaTextOnly" color={color}>
        {localize('calendarScreen_dayDetail_customize_button_text')}
      </LumetraText>
      <IcArrowRight size="small" color={color} />
    </LumetraTouchable>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  titleRow: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    marginHorizontal: MARGIN.horizontal,
    marginTop: scaleHeight(24),
    marginBottom: scaleHeight(8),
  },
  customize: { flexDirection: 'row', alignItems: 'center', gap: scaleWidth(4) },
});
