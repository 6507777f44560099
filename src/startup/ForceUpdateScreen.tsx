import {
  IcCircularReload,
  LumetraButton,
  LumetraContainer,
  LumetraText,
  ModalLayer,
  scaleHeight,
  scaleWidth,
  useLocalization,
  useLumetraToaster,
} from '@orlenta/lumetra';
import { openLink, storePageOf } from '@orlenta/platform';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { config } from '#/components/RateUsModal';
import { ErrorNames } from '#/constants/AppConstantsIndex';
import { useTypedLumetraTheme } from '#/hooks';
import { resolveService } from '#/services/serviceLocator';

/** Resolves to false when the store cannot be opened. */
async function update(): Promise<boolean> {
  const storePage = config.storeUrl || storePageOf(config);
  try {
    await openLink(storePage);
    return true;
  } catch (error) {
    const crashReports = resolveService('ICrashlyticsService');
    crashReports.log(`[ForceUpdateScreen] - Cannot open url: ${storePage}`, error);
    crashReports.recordError(error, ErrorNames.ForceUpdateLinkingOpenUrl);
    return false;
  }
}

/** Shown when the installed version is no longer supported. Covers the app and cannot be closed. */
export function ForceUpdateScreen() {
  const { localize } = useLocalization();
  const { themeValueProvider } = useTypedLumetraTheme();
  const { top, bottom } = useSafeAreaInsets();
  const { showErrorMessage } = useLumetraToaster();
  const [isBusy, setIsBusy] = useState(false);

  const onUpdatePressed = async () => {
    if (isBusy) return;
    setIsBusy(true);
    if (!(await update())) showErrorMessage(localize('global_iapErrorMessage_text'));
    setIsBusy(false);
  };

  return (
    <ModalLayer aria-label={localize('forceUpdateScreen_title_text')}>
      <LumetraContainer style={[styles.screen, { paddingTop: top, paddingBottom: bottom + scaleHeight(16) }]}>
        <View style={styles.content}>
          <IcCircularReload
            size="massive"
            fillColor={themeValueProvider.getColor('habitOrange100')}
            color={themeValueProvider.getColor('white')}
          />
          <LumetraText variant="headline1" textAlign="center" alignSelf="center">
            {localize('forceUpdateScreen_title_text')}
          </LumetraText>
          <LumetraText variant="body1Regular" textAlign="center" alignSelf="center">
            {localize('forceUpdateScreen_description_text')}
          </LumetraText>
        </View>
        <LumetraButton
          size="large"
          title={localize('forceUpdateScreen_button_text')}
          onPress={onUpdatePressed}
        />
      </LumetraContainer>
    </ModalLayer>
  );
}

const styles = StyleSheet.create({
  screen: { ...StyleSheet.absoluteFill, paddingHorizontal: scaleWidth(24) },
  content: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: scaleHeight(8) },
});
