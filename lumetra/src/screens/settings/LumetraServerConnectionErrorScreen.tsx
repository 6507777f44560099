import { getNetworkState } from '@orlenta/platform';
import { useEffect, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { LumetraButton } from '../../components/button';
import { LumetraContainer } from '../../components/container';
import { LumetraStatusBar } from '../../components/statusBar';
import { LumetraErrorNames } from '../../constants/LumetraErrorNames';
import { useService } from '../../container/LumetraDependencyContainer';
import { useLocalization } from '../../provider';
import { scaleHeight, scaleWidth } from '../../scaling';
import { ScreenDescription, ScreenTitle } from '../parts/texts';

export interface LumetraServerConnectionErrorScreenProps {
  illustration: ReactNode;
  /** The screen never retries by itself. */
  onRetryPress: () => void;
  isLoading?: boolean;
}

/** Shows that the server cannot be reached, and reports that once. It covers its parent. */
export function LumetraServerConnectionErrorScreen(props: LumetraServerConnectionErrorScreenProps) {
  const crashlytics = useService('ICrashlyticsService');
  const { localize } = useLocalization();
  const { bottom } = useSafeAreaInsets();

  useEffect(() => {
    void getNetworkState()
      .catch(() => undefined)
      .then((state) => {
        crashlytics.log('NetInfo', state);
        crashlytics.recordError(
          new Error('ServerConnectionErrorScreen'),
          LumetraErrorNames.ServerConnectionErrorScreen,
        );
      });
  }, [crashlytics]);

  return (
    <LumetraContainer style={[StyleSheet.absoluteFill, { paddingBottom: bottom + scaleHeight(8) }]}>
      <LumetraStatusBar />
      <View style={styles.illustration}>{props.illustration}</View>
      <View style={styles.body}>
        <ScreenTitle textAlign="center">{localize('global_serverErrorScreen_title_text')}</ScreenTitle>
        <ScreenDescription textAlign="center">
          {localize('global_serverErrorScreen_description_text')}
        </ScreenDescription>
        <View style={styles.button}>
          <LumetraButton
            size="large"
            title={localize('global_serverErrorScreen_button_text')}
            loading={props.isLoading}
            onPress={props.onRetryPress}
          />
        </View>
      </View>
    </LumetraContainer>
  );
}

const styles = StyleSheet.create({
  illustration: { height: scaleWidth(386), flexShrink: 1, alignItems: 'center', justifyContent: 'center' },
  body: { flexGrow: 1, paddingTop: scaleHeight(32), paddingHorizontal: scaleWidth(24) },
  button: { marginTop: 'auto', paddingTop: scaleHeight(16) },
});
