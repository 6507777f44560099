import { IcCircularPlus, LumetraText, LumetraTouchable, scaleWidth, useLocalization } from '@orlenta/lumetra';
import { StyleSheet, View } from 'react-native';

import { DottedTexts } from '#/components/DottedTexts';
import { MoodImage } from '#/components/MoodSummaryCard';
import { useTypedLumetraTheme } from '#/hooks';
import { MoodType } from '#/services/journal/reflection';

const GreatFace = MoodImage[MoodType.Great];
const FACE = scaleWidth(32);

/** The card that starts today's reflection. */
export function AddReflectionCard({ onReflectionAdd }: { onReflectionAdd: () => void }) {
  const { themeValueProvider } = useTypedLumetraTheme();
  const { localize } = useLocalization();
  const color = themeValueProvider.getColor('globalUiOpacityWhite');
  return (
    <LumetraTouchable
      opacity={0.8}
      onPress={onReflectionAdd}
      style={[styles.card, { backgroundColor: themeValueProvider.getColor('todayReflectionCardColor') }]}
    >
      <GreatFace width={FACE} height={FACE} style={styles.face} />
      <View style={styles.texts}>
        <LumetraText variant="body1SemiBold" color={color} numberOfLines={1}>
          {localize('todayScreen_taskList_sorting_addReflection_text')}
        </LumetraText>
        <DottedTexts
          texts={[
            localize('todayScreen_taskList_sorting_daily_text'),
            localize('todayScreen_taskList_sorting_anytime_text'),
          ]}
          color={color}
          dotColor={color}
        />
      </View>
      <IcCircularPlus size="medium" />
    </LumetraTouchable>
  );
}

const styles = StyleSheet.create({
  card: {
    height: scaleWidth(70),
    flexDirection: 'row',
    alignItems: 'center',
    paddingHorizontal: scaleWidth(16),
    borderRadius: scaleWidth(16),
  },
  face: { transform: [{ rotate: '-32deg' }] },
  texts: { flex: 1, marginHorizontal: scaleWidth(8) },
});
