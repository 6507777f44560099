import { LumetraText, scaleHeight, scaleWidth, useLocalization } from '@orlenta/lumetra';
import { StyleSheet, View } from 'react-native';
import Animated, { BounceIn } from 'react-native-reanimated';

import { PersonalSummaryBadge } from './components';

const CAPTIONS = [
  'onboardingScreen_summary_bagde_people_text',
  'onboardingScreen_summary_bagde_method_text',
  'onboardingScreen_summary_bagde_percentage_text',
] as const;
const REVEAL_DELAY_MS = 1500;

export function TrustBadges() {
  const { localize } = useLocalization();
  return (
    <View style={styles.row}>
      {CAPTIONS.map((key) => (
        <Animated.View key={key} entering={BounceIn.delay(REVEAL_DELAY_MS)} style={styles.badge}>
          <PersonalSummaryBadge />
          <LumetraText
            variant="footnote2SemiBold"
            alignSelf="center"
            textAlign="center"
            numberOfLines={2}
            adjustsFontSizeToFit
          >
            {localize(key)}
          </LumetraText>
        </Animated.View>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: scaleWidth(8) },
  badge: { flex: 1, alignItems: 'center', gap: scaleHeight(4) },
});
