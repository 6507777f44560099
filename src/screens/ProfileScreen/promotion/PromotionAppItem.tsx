import {
  type LocalizationKey,
  LumetraButton,
  LumetraText,
  scaleWidth,
  useLocalization,
  useLumetraToaster,
} from '@orlenta/lumetra';
import { canOpenLink, openLink } from '@orlenta/platform';
import type { ImageProps } from '@orlenta/platform';
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { Picture } from '#/components/Picture';
import { Events } from '#/constants/events';
import { useTypedLumetraTheme } from '#/hooks';
import { logEvent } from '#/services/events/logEvent';

export interface PromotionAppItemProps {
  /** The name in analytics. */
  appName: string;
  image: ImageProps['source'];
  titleKey: LocalizationKey;
  descriptionKey: LocalizationKey;
  /** Opens the app when it is installed. Empty when the build has none. */
  deepLinkUrl: string;
  /** Leads to its store page. */
  oneLinkUrl: string;
}

export function PromotionAppItem({
  appName,
  image,
  titleKey,
  descriptionKey,
  deepLinkUrl,
  oneLinkUrl,
}: PromotionAppItemProps) {
  const { getColor } = useTypedLumetraTheme().themeValueProvider;
  const { localize } = useLocalization();
  const { showErrorMessage } = useLumetraToaster();
  const [isInstalled, setIsInstalled] = useState(false);

  useEffect(() => {
    if (deepLinkUrl) canOpenLink(deepLinkUrl).then(setIsInstalled, () => {});
  }, [deepLinkUrl]);

  const open = () => {
    if (!isInstalled) logEvent(Events.GET_PROMOTE_CLICKED, { appName });
    openLink(isInstalled ? deepLinkUrl : oneLinkUrl).catch(() =>
      showErrorMessage(localize('store_notAvailable')),
    );
  };

  const title = localize(titleKey);
  const action = localize(
    isInstalled ? 'profilescreen_promotionApp_open_button_text' : 'profilescreen_promotionApp_button_text',
  );
  return (
    <View style={styles.row}>
      <Picture source={image} size={scaleWidth(48)} />
      <View style={styles.texts}>
        <LumetraText variant="body2SemiBold" color={getColor('globalBrandVeloraBlue')}>
          {title}
        </LumetraText>
        <LumetraText variant="body3Regular" color={getColor('globalUiCoolGray500')}>
          {localize(descriptionKey)}
        </LumetraText>
      </View>
      <View>
        <LumetraButton
          size="small"
          title={action}
          accessibilityLabel={`${action}: ${title}`}
          onPress={open}
        />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: scaleWidth(10), paddingVertical: scaleWidth(12) },
  texts: { flex: 1, gap: scaleWidth(2) },
});
