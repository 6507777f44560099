import { readableVersion } from '@orlenta/platform';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { IcVeloraLogo } from '../../icons';
import { LumetraText } from '../../primitives';
import { useLumetraTheme } from '../../provider';
import { scaleHeight } from '../../scaling';
import { LumetraHiddenButton } from '../parts/LumetraHiddenButton';

export const versionText = (isProduction: boolean) => `v${readableVersion}${isProduction ? '' : ' - BETA'}`;

export interface VersionBoxProps {
  /** Any other build is marked as a beta. */
  isProduction: boolean;
  /** Called by the invisible areas on both sides of the logo. */
  onLeftGesturePress?: () => void;
  onRightGesturePress?: () => void;
  /** Replaces the Velora wordmark. */
  renderLogo?: () => ReactNode;
}

/** Logo and version, laid over the lower edge of its parent. */
export function VersionBox({
  isProduction,
  onLeftGesturePress,
  onRightGesturePress,
  renderLogo,
}: VersionBoxProps) {
  const { themeValueProvider } = useLumetraTheme();
  const { bottom } = useSafeAreaInsets();
  return (
    <View style={[styles.box, { bottom: bottom + scaleHeight(8) }]}>
      <LumetraHiddenButton testID="versionBoxLeft" onPress={onLeftGesturePress} style={styles.side} />
      <View style={styles.centre}>
        {renderLogo ? renderLogo() : <IcVeloraLogo />}
        <LumetraText
          variant="footnote1Regular"
          color={themeValueProvider.getColor('versionBoxVersionTextColor')}
          alignSelf="center"
        >
          {versionText(isProduction)}
        </LumetraText>
      </View>
      <LumetraHiddenButton testID="versionBoxRight" onPress={onRightGesturePress} style={styles.side} />
    </View>
  );
}

const styles = StyleSheet.create({
  box: { position: 'absolute', start: 0, end: 0, flexDirection: 'row', alignItems: 'center' },
  side: { flex: 1, alignSelf: 'stretch' },
  centre: { alignItems: 'center', gap: scaleHeight(8) },
});
