import {
  IcCircularReload,
  LumetraButton,
  LumetraContainer,
  LumetraText,
  ModalLayer,
  scaleHeight,
  scaleWidth,
  useLocalization,
} from '@orlenta/lumetra';
import { canOpenLink, openLink } from '@orlenta/platform';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { AppConfig } from '#/config/AppConfig';
import { ErrorNames } from '#/constants/AppConstantsIndex';
import { useTypedLumetraTheme } from '#/hooks';
import { resolveService } from '#/services/serviceLocator';

async function openStorePage(): Promise<void> {
  const { appStoreUrl } = AppConfig;
  try {
    if (appStoreUrl && (await canOpenLink(appStoreUrl))) await openLink(appStoreUrl);
  } catch (error) {
    const crashReports = resolveService('ICrashlyticsService');
    crashReports.log(`[ForceUpdateScreen] - Cannot open url: ${appStoreUrl}`, error);
    crashReports.recordError(error, ErrorNames.ForceUpdateLinkingOpenUrl);
  }
}

/** Shown when the installed version is no longer supported. Covers the app and cannot be closed. */
export function ForceUpdateScreen() {
  const { localize } = useLocalization();
  const { themeValueProvider } = useTypedLumetraTheme();
  const { top, bottom } = useSafeAreaInsets();
  const [isBusy, setIsBusy] = useState(false);

  const onUpdatePressed = async () => {
    if (isBusy) return;
    setIsBusy(true);
    await openStorePage();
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
