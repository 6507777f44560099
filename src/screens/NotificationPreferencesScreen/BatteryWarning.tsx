import {
  IcInfo,
  scaleHeight,
  scaleWidth,
  useLocalization,
  useScreenBottomDistance,
  VerticalGradient,
} from '@orlenta/lumetra';
import { StyleSheet, View } from 'react-native';

import { useTypedLumetraTheme } from '#/hooks';

import { InfoBox } from './InfoBox';

/** Pinned below the content, which fades out above it. */
export function BatteryWarning({ onOpenSettings }: { onOpenSettings: () => void }) {
  const { getColor } = useTypedLumetraTheme().themeValueProvider;
  const { localize } = useLocalization();
  const bottom = useScreenBottomDistance();
  return (
    <View>
      <View style={styles.fade}>
        <VerticalGradient
          stops={[
            [0, 'rgba(255,255,255,0)'],
            [1, 'rgba(255,255,255,1)'],
          ]}
        />
      </View>
      <InfoBox
        icon={<IcInfo size="big" color={getColor('tobrineSideColorGolden')} />}
        title={localize('batterySaverOn_infoBox_title_text')}
        description={localize('batterySaverOn_infoBox_description_text')}
        buttonTitle={localize('batterySaverOn_infoBox_button_text')}
        onButtonPress={onOpenSettings}
        backgroundColor={getColor('globalUiCoolGray25')}
        margin={{ horizontal: scaleWidth(24), bottom }}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  fade: {
    position: 'absolute',
    bottom: '100%',
    width: '100%',
    height: scaleHeight(16),
    pointerEvents: 'none',
  },
});
