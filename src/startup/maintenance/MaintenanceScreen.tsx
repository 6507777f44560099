import {
  LumetraContainer,
  LumetraStatusBar,
  LumetraText,
  scaleHeight,
  scaleWidth,
  useLocalization,
} from '@orlenta/lumetra';
import { Image } from '@orlenta/platform';
import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';

import { lazyIllustration } from '#/assets/illustrations/lazyIllustration';
import maintenanceBackground from '#/assets/pictures/maintenanceBackground.svg';
import { DeveloperMenuArea } from '#/components/DeveloperMenuArea';
import { Events } from '#/constants/events';
import { logEvent } from '#/services/events/logEvent';

import { awaitServiceRecovery } from './awaitServiceRecovery';

const images = { bluryBackgorund: maintenanceBackground };
const MaintenanceScreenIllustration = lazyIllustration(
  229,
  229,
  () => import('#/assets/illustrations/MaintenanceScreenIllustration'),
);

/** Replaces the app while the back end is unavailable, and polls until it has recovered. */
export function MaintenanceScreen() {
  const { localize } = useLocalization();

  useEffect(() => logEvent(Events.SERVER_ERROR_DISPLAYED), []);
  useEffect(awaitServiceRecovery, []);

  return (
    <LumetraContainer backgroundColor="globalUiCoolGray25" style={styles.screen}>
      <LumetraStatusBar barStyle="dark-content" />
      <Image source={images.bluryBackgorund} accessibilityLabel="" style={StyleSheet.absoluteFill} />
      <View style={styles.picture}>
        <MaintenanceScreenIllustration />
      </View>
      <View style={styles.text}>
        <LumetraText variant="body2Regular" textAlign="center" alignSelf="center">
          {localize('app_maintenance_error_message')}
        </LumetraText>
      </View>
      {/* The menu's simulated server failure leads here at the next start, and only the menu can end it. */}
      <DeveloperMenuArea />
    </LumetraContainer>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1 },
  picture: { alignSelf: 'center', marginTop: scaleHeight(246) },
  text: { marginTop: scaleHeight(12), paddingHorizontal: scaleWidth(24) },
});
