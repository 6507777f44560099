import type { HabitPreset } from '@orlenta/contract';
import {
  IcChevronRight,
  LumetraButton,
  LumetraEmojiIcon,
  LumetraEmojis,
  LumetraStatusBar,
  LumetraText,
  LumetraTouchable,
  scaleHeight,
  scaleWidth,
  useLocalization,
  useScreenBottomDistance,
} from '@orlenta/lumetra';
import { ignoreDoublePress } from '@orlenta/platform';
import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import Animated, { FadeInDown, FadeOutDown } from 'react-native-reanimated';

import { BottomBar } from '#/components/BottomBar';
import { Screens } from '#/constants/AppConstantsIndex';
import { useQelNavigation, useTypedLumetraTheme } from '#/hooks';

import { HabitHeader } from '../components/HabitHeader';
import { useNewHabitDate } from '../useNewHabitDate';
import { PresetCategories } from './PresetCategories';

/** The first step of adding a habit: choose a preset or a custom habit. */
export default function HabitSelectionScreen() {
  const navigation = useQelNavigation();
  const { themeValueProvider } = useTypedLumetraTheme();
  const { localize } = useLocalization();
  const bottom = useScreenBottomDistance();
  const [selectedPreset, setSelectedPreset] = useState<HabitPreset>();
  const selectedDate = useNewHabitDate();
  const backgroundColor = themeValueProvider.getColor('habitInsertOrUpdateScreenBackgroundColor');

  return (
    <View style={[styles.screen, { backgroundColor }]}>
      <LumetraStatusBar barStyle="light-content" />
      <HabitHeader variant="selection" />
      <ScrollView
        showsVerticalScrollIndicator={false}
        contentContainerStyle={[styles.content, { paddingBottom: bottom }]}
      >
        <LumetraText headingLevel={2} variant="headline1">
          {localize('addHabitScreen_title_text')}
        </LumetraText>
        <LumetraText variant="body2Regular" margin={{ top: scaleHeight(8), bottom: scaleHeight(32) }}>
          {localize('addHabitScreen_description_text')}
        </LumetraText>
        <LumetraText headingLevel={3} variant="headline2">
          {localize('addHabitScreen_uniqueSection_title_text')}
        </LumetraText>
        <CustomHabitRow onPress={() => navigation.navigate(Screens.CUSTOM_HABIT, { selectedDate })} />
        <PresetCategories
          selectedPreset={selectedPreset}
          onPresetPress={(preset) => {
            // The button below can appear at the place of the press.
            ignoreDoublePress();
            setSelectedPreset(preset.id === selectedPreset?.id ? undefined : preset);
          }}
        />
      </ScrollView>
      {selectedPreset && (
        <Animated.View entering={FadeInDown} exiting={FadeOutDown}>
          <BottomBar color={backgroundColor}>
            <LumetraButton
              size="large"
              title={localize('addHabitScreen_habitName_nextButton_text')}
              onPress={() =>
                navigation.navigate(Screens.ADD_HABIT, {
                  selectedPresetData: { ...selectedPreset },
                  selectedDate,
                })
              }
            />
          </BottomBar>
        </Animated.View>
      )}
    </View>
  );
}

function CustomHabitRow({ onPress }: { onPress: () => void }) {
  const { themeValueProvider } = useTypedLumetraTheme();
  const { localize } = useLocalization();
  const { getColor } = themeValueProvider;
  return (
    <LumetraTouchable
      onPress={onPress}
      style={[styles.custom, { backgroundColor: getColor('globalUiOpacityWhite') }]}
    >
      <LumetraEmojiIcon emoji={LumetraEmojis.glowingStar} />
      <View style={styles.customText}>
        <LumetraText variant="body1Medium">
          {localize('addHabitScreen_uniqueSection_customHabit_action_text')}
        </LumetraText>
      </View>
      <View style={[styles.customEnd, { backgroundColor: getColor('globalUiCoolGray25') }]}>
        <IcChevronRight size="small" />
      </View>
    </LumetraTouchable>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1 },
  content: { paddingTop: scaleHeight(24), paddingHorizontal: scaleWidth(24) },
  custom: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: scaleWidth(8),
    marginTop: scaleHeight(12),
    padding: scaleWidth(16),
    borderRadius: scaleWidth(16),
  },
  customText: { flex: 1 },
  customEnd: {
    width: scaleWidth(24),
    height: scaleWidth(24),
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: scaleWidth(12),
  },
});
