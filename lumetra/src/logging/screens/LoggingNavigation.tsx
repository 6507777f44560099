import { DefaultTheme, NavigationContainer, NavigationIndependentTree } from '@react-navigation/native';
import { createStackNavigator } from '@react-navigation/stack';
import { useEffect, useEffectEvent, useState } from 'react';
import { ActivityIndicator, Platform, StyleSheet } from 'react-native';

import { useControlName } from '../../components/controlName';
import { ModalTitle } from '../../components/modal';
import { resolveService } from '../../container';
import { useLumetraTheme } from '../../provider';
import { scaleHeight } from '../../scaling';
import { useLumetraToaster } from '../../toaster';
import { loadDay } from '../data/dayLogs';
import { GetSummaryHeaderDataQuery } from '../data/queries';
import { CustomView } from '../LoggingComponentsIndex';
import type { LoggingBottomSheetConfig, LoggingBottomSheetProps } from '../sheet/types';
import { LoggingLogScreen } from './log/LoggingLogScreen';
import { type LoggingParamList, LoggingScreens } from './routes';
import { LoggingSummaryScreen } from './summary/LoggingSummaryScreen';

type LoggingNavigationProps = LoggingBottomSheetConfig &
  Pick<LoggingBottomSheetProps, 'onCustomizeButtonPress'>;

const Stack = createStackNavigator<LoggingParamList>();

const THEME = { ...DefaultTheme, colors: { ...DefaultTheme.colors, background: 'transparent' } };

/** The day is shown without a header when the host's query fails. */
async function loadHeaderData(date: Date): Promise<unknown> {
  try {
    return await resolveService('IQueryProcessor').processAsync(new GetSummaryHeaderDataQuery(date));
  } catch (error) {
    resolveService('ICrashlyticsService').recordError(error, 'LoggingNavigation.fetchData');
    return undefined;
  }
}

/** Loads the day when it is mounted, then shows the sheet's own navigator. */
export function LoggingNavigation({
  date,
  initialTabId,
  onCustomizeButtonPress,
  ...tabs
}: LoggingNavigationProps) {
  const { themeValueProvider } = useLumetraTheme();
  const { showErrorMessage } = useLumetraToaster();
  const nameOf = useControlName();
  const [loaded, setLoaded] = useState<{ summaryHeaderData: unknown }>();

  const fetchData = useEffectEvent(() =>
    Promise.all([loadHeaderData(date), loadDay(date, tabs.availableLoggingTabIds, showErrorMessage)]),
  );
  useEffect(() => {
    void fetchData().then(([summaryHeaderData]) => setLoaded({ summaryHeaderData }));
  }, []);

  if (!loaded) {
    return (
      <CustomView style={styles.loading}>
        <ModalTitle>
          <ActivityIndicator
            aria-label={nameOf('loading')}
            color={themeValueProvider.getColor('textColor')}
          />
        </ModalTitle>
      </CustomView>
    );
  }

  const params = { ...tabs, ...loaded, dateIso: date.toISOString() };
  const routes = [
    { name: LoggingScreens.SUMMARY, params },
    ...(initialTabId ? [{ name: LoggingScreens.LOG, params: { ...params, initialTabId } }] : []),
  ];

  return (
    <NavigationIndependentTree>
      <NavigationContainer theme={THEME} initialState={{ routes }} documentTitle={{ enabled: false }}>
        <Stack.Navigator
          // A browser must detach them too: without it the screens lose their style, and so their height.
          detachInactiveScreens={Platform.OS !== 'android'}
          screenOptions={{
            headerShown: false,
            animation: 'slide_from_right',
            cardStyle: { flex: 1, backgroundColor: themeValueProvider.getColor('globalUiOpacityWhite') },
          }}
        >
          <Stack.Screen name={LoggingScreens.SUMMARY}>
            {() => <LoggingSummaryScreen onCustomizeButtonPress={onCustomizeButtonPress} />}
          </Stack.Screen>
          <Stack.Screen name={LoggingScreens.LOG} component={LoggingLogScreen} />
        </Stack.Navigator>
      </NavigationContainer>
    </NavigationIndependentTree>
  );
}

const styles = StyleSheet.create({ loading: { flex: 1, paddingTop: scaleHeight(230) } });
