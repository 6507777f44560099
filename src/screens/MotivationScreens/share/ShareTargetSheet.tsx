import {
  LumetraContainer,
  LumetraText,
  LumetraTouchable,
  scaleHeight,
  scaleWidth,
  useLocalization,
  useMissingApps,
} from '@orlenta/lumetra';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { DotEnv } from '#/config/DotEnv';
import { useTypedLumetraTheme } from '#/hooks';

import { SHARE_TARGETS, type ShareTarget } from './shareTargets';

const APPS = SHARE_TARGETS.flatMap(({ app }) => app ?? []);

export function ShareTargetSheet({ onPress }: { onPress: (target: ShareTarget) => void }) {
  const { localize } = useLocalization();
  const { getColor } = useTypedLumetraTheme().themeValueProvider;
  const { bottom } = useSafeAreaInsets();
  const missingApps = useMissingApps(APPS, DotEnv.FACEBOOK_APP_ID);
  return (
    <LumetraContainer
      backgroundColor="globalUiOpacityWhite"
      style={[styles.sheet, { paddingBottom: bottom + scaleWidth(12) }]}
    >
      <LumetraText variant="body1SemiBold" alignSelf="center" margin={{ vertical: scaleHeight(16) }}>
        {localize('motivationShareScreen_topBar_text')}
      </LumetraText>
      <View style={styles.row}>
        {SHARE_TARGETS.map((target) => {
          const isMissing = missingApps.some((app) => app === target.app);
          return (
            <View key={target.id} style={[styles.place, isMissing && styles.missing]}>
              <LumetraTouchable disabled={isMissing} onPress={() => onPress(target)} style={styles.target}>
                <target.Icon />
                <LumetraText
                  variant="footnote2SemiBold"
                  color={getColor('globalUiCoolGray400')}
                  alignSelf="center"
                  textAlign="center"
                  margin={{ top: scaleHeight(4) }}
                >
                  {localize(target.title)}
                </LumetraText>
              </LumetraTouchable>
            </View>
          );
        })}
      </View>
    </LumetraContainer>
  );
}

const styles = StyleSheet.create({
  sheet: { borderTopStartRadius: scaleWidth(8), borderTopEndRadius: scaleWidth(8) },
  row: { flexDirection: 'row', marginTop: scaleWidth(12), marginHorizontal: scaleWidth(24) },
  place: { flex: 1 },
  missing: { opacity: 0.5 },
  target: { alignItems: 'center' },
});
