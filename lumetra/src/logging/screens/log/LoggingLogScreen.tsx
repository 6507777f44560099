import { systemName } from '@orlenta/platform';
import { createElement } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { LumetraModalHeader } from '../../../components/modalHeader';
import { Pager } from '../../../components/pager';
import { LumetraGender, LumetraMeasurementUnitSystem } from '../../../enumerations';
import { LumetraText, LumetraTouchable } from '../../../primitives';
import { useLocalization, useLumetraTheme } from '../../../provider';
import { scaleHeight, scaleWidth } from '../../../scaling';
import { CustomView, LoggingChipGroup, LoggingLogFooter } from '../../LoggingComponentsIndex';
import { useLoggingBottomSheetPropsStore } from '../../sheet/useLoggingBottomSheetPropsStore';
import type { ILoggingTabHandler, LoggingTabProps } from '../../tabs/ILoggingTabHandler';
import { useLoggingNavigation, useLoggingRoute } from '../routes';
import { useDayTitle } from '../useDayTitle';
import { useLoggingLogScreen } from './useLoggingLogScreen';

/** A bar of chips, one page for each of them, and the log button. */
export function LoggingLogScreen() {
  const { themeValueProvider } = useLumetraTheme();
  const navigation = useLoggingNavigation();
  const { params } = useLoggingRoute();
  const title = useDayTitle(params.dateIso);
  const unitType = useLoggingBottomSheetPropsStore(
    (props) => props.unitType ?? LumetraMeasurementUnitSystem.Metric,
  );
  const gender = useLoggingBottomSheetPropsStore((props) => props.gender ?? LumetraGender.Female);
  const { pager, handlers, tabIndex, isDoneEnabled, setTab, navigateNextPage, onDonePress } =
    useLoggingLogScreen(params);
  const tabProps = { date: new Date(params.dateIso), unitType, gender, navigateNextPage };

  return (
    <CustomView style={styles.fill}>
      <LumetraModalHeader
        title={title}
        backgroundColor={themeValueProvider.getColor('globalUiOpacityWhite')}
        onBackPress={() => navigation.goBack()}
        headerRight={<DoneButton isEnabled={isDoneEnabled} onPress={onDonePress} />}
      />
      <LoggingChipGroup
        data={handlers.map((handler) => ({ id: handler.id, text: handler.getTabLabel() }))}
        selectedItemId={handlers[tabIndex]?.id}
        onSelect={setTab}
      />
      <Pager
        ref={pager}
        data={handlers}
        initialPageIndex={tabIndex}
        keyExtractor={(_, index) => String(index)}
        renderItem={({ item, index }) => (
          <TabPage handler={item} tabId={item.id} isTabVisible={index === tabIndex} {...tabProps} />
        )}
      />
      {handlers.length > 0 && <LoggingLogFooter />}
    </CustomView>
  );
}

function TabPage({ handler, ...props }: LoggingTabProps & { handler: ILoggingTabHandler }) {
  const tab = createElement(handler.getLoggingTab(), props);
  if (systemName === 'ios' && handler.tabScrollDisabled)
    return <View style={[styles.fill, styles.page]}>{tab}</View>;
  return (
    <ScrollView
      bounces={false}
      showsVerticalScrollIndicator={false}
      keyboardShouldPersistTaps="handled"
      contentContainerStyle={styles.page}
    >
      {tab}
    </ScrollView>
  );
}

function DoneButton({ isEnabled, onPress }: { isEnabled: boolean; onPress: () => void }) {
  const { localize } = useLocalization();
  const { themeValueProvider } = useLumetraTheme();
  const color = themeValueProvider.getColor(
    isEnabled ? 'loggingBottomSheetDoneButtonActiveColor' : 'loggingBottomSheetDoneButtonDisabledColor',
  );
  return (
    <LumetraTouchable disabled={!isEnabled} opacity={0.8} onPress={onPress} style={styles.done}>
      <LumetraText variant="body1Regular" color={color}>
        {localize('calendarScreen_loggingModal_doneLabel_text')}
      </LumetraText>
    </LumetraTouchable>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  page: { paddingBottom: scaleHeight(24) },
  done: { height: '100%', justifyContent: 'center', paddingHorizontal: scaleWidth(24) },
});
