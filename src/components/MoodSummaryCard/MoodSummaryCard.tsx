import {
  LumetraText,
  type LumetraTextProps,
  LumetraTouchable,
  scaleHeight,
  scaleWidth,
  useLocalization,
} from '@orlenta/lumetra';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

import { useTypedLumetraTheme } from '#/hooks';
import type { MoodType } from '#/services/journal/reflection';

import { moodBorderColor, moodDescriptionTextKey, MoodImage, moodLightColor, moodNameTextKey } from './moods';

const FACE = scaleWidth(59);

interface MoodSummaryCardProps {
  type: MoodType;
  /** Style of the mood's name. */
  titleVariant?: LumetraTextProps['variant'];
  /** Without it the card is not pressable. */
  onPress?: () => void;
  style?: StyleProp<ViewStyle>;
}

/** A mood with its name, a few words and its face. */
export function MoodSummaryCard({ type, titleVariant = 'headline1', onPress, style }: MoodSummaryCardProps) {
  const { themeValueProvider } = useTypedLumetraTheme();
  const { localize } = useLocalization();
  const { getColor } = themeValueProvider;
  const Face = MoodImage[type];
  return (
    <LumetraTouchable
      disabled={!onPress}
      onPress={onPress}
      style={[
        styles.card,
        { backgroundColor: getColor(moodLightColor[type]), borderColor: getColor(moodBorderColor[type]) },
        style,
      ]}
    >
      <View style={styles.texts}>
        <LumetraText variant={titleVariant} color={getColor('globalUiCoolGray800')}>
          {localize(moodNameTextKey[type])}
        </LumetraText>
        <LumetraText variant="body3Medium" color={getColor('globalUiCoolGray400')}>
          {localize(moodDescriptionTextKey[type])}
        </LumetraText>
      </View>
      <Face width={FACE} height={FACE} />
    </LumetraTouchable>
  );
}

const styles = StyleSheet.create({
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: scaleWidth(12),
    paddingHorizontal: scaleWidth(16),
    paddingVertical: scaleWidth(8),
    borderWidth: 1,
    borderRadius: scaleWidth(16),
  },
  texts: { flex: 1, gap: scaleHeight(2) },
});
