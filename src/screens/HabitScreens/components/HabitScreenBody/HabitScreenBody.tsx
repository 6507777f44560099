import {
  LumetraButton,
  LumetraDivider,
  scaleHeight,
  scaleWidth,
  useLocalization,
  useScreenBottomDistance,
  VerticalGradient,
} from '@orlenta/lumetra';
import { FormScrollView } from '@orlenta/platform';
import { Image } from '@orlenta/platform';
import { useRef } from 'react';
import { type ScrollView, StyleSheet, View } from 'react-native';

import { pictures } from '#/assets/pictures';
import { LoadingView } from '#/components/LoadingView';
import { SettingsModal, useSettingsModal } from '#/components/SettingsModal';
import { IS_ANDROID } from '#/constants/AppConstantsIndex';
import { useTypedLumetraTheme } from '#/hooks';
import { StickerType } from '#/services/habits/records';

import { ReminderSelectionListItem } from '../DetailSheet/ReminderSelectionListItem';
import { GoalSelectionListItem } from '../GoalSheet/GoalSelectionListItem';
import { ColorPicker } from '../HabitCard/ColorPicker';
import { HABIT_CARD_BOTTOM, HabitCard, type HabitCardRef } from '../HabitCard/HabitCard';
import { getIndexFromColor } from '../HabitCard/habitColors';
import { HabitHeader } from '../HabitHeader';
import { RepeatSelectionListItem } from '../RepeatSheet/RepeatSelectionListItem';
import { SubtasksContainer, type SubtasksContainerRef } from '../SubtasksContainer/SubtasksContainer';
import { TimeSelectionListItem } from '../TimeSheet/TimeSelectionListItem';
import { type HabitScreenBodyProps, useHabitEditor } from './useHabitEditor';
import { useReminder } from './useReminder';

function stickerOf({ habitType, habitData }: HabitScreenBodyProps): StickerType {
  if (habitType === 'custom') return StickerType.Smiley;
  return habitData?.id ? StickerType.Edit : StickerType.Rocket;
}

/** The editor shared by all screens that create or edit a habit. */
export function HabitScreenBody(props: HabitScreenBodyProps) {
  const { habitData, habitType, headerVariant } = props;
  const { themeValueProvider } = useTypedLumetraTheme();
  const { localize } = useLocalization();
  const bottom = useScreenBottomDistance();
  const settingsModal = useSettingsModal();
  const scrollView = useRef<ScrollView>(null);
  const card = useRef<HabitCardRef>(null);
  const subtasks = useRef<SubtasksContainerRef>(null);
  const { draft, unsaved, firstRepeatedDay, isNameMissing, change, isSaving, save } = useHabitEditor(props);
  const reminder = useReminder({ ...habitData, ...unsaved }, settingsModal.settingsDialogRef);
  const { getColor } = themeValueProvider;

  const onSavePress = () =>
    void save({
      isReminderEnabled: reminder.isEnabledOnceSaved,
      subhabits: subtasks.current?.fetchSubtasks() ?? null,
      onBlankName: () => card.current?.focusTextInput(),
    });

  return (
    <View style={[styles.screen, { backgroundColor: getColor('habitInsertOrUpdateScreenBackgroundColor') }]}>
      <View style={styles.background}>
        <Image accessibilityLabel="" source={pictures.HabitBlurryBackground} style={styles.picture} />
        <VerticalGradient
          stops={[
            [0, 'rgba(255, 244, 229, 0)'],
            [1, getColor('habitInsertOrUpdateScreenBackgroundColor')],
          ]}
          style={styles.pictureEnd}
        />
      </View>
      <HabitHeader variant={headerVariant} heightFreeOfToasts={HABIT_CARD_BOTTOM} />
      <FormScrollView
        ref={scrollView}
        showsVerticalScrollIndicator={false}
        style={styles.scroll}
        contentContainerStyle={styles.content}
      >
        <HabitCard
          ref={card}
          cardColor={draft.primaryColor}
          stickerType={stickerOf(props)}
          isEditable={habitType === 'custom'}
          iconValue={draft.symbol}
          nameValue={draft.title}
          isNameMissing={isNameMissing}
          onNameChange={(title) => change({ title })}
          onIconChange={(symbol) => change({ symbol })}
        />
        <View style={styles.column}>
          <ColorPicker
            defaultColorIndex={getIndexFromColor(draft.primaryColor)}
            onColorPress={(primaryColor) => change({ primaryColor })}
          />
          <View style={[styles.details, { backgroundColor: getColor('globalUiOpacityWhite') }]}>
            <GoalSelectionListItem data={draft.goal} onApplyPress={(goal) => change({ goal })} />
            <LumetraDivider />
            <RepeatSelectionListItem
              data={draft.repeat}
              firstDay={firstRepeatedDay}
              onApplyPress={(repeat) => change({ repeat })}
            />
            <LumetraDivider />
            <TimeSelectionListItem data={draft.time} onApplyPress={(time) => change({ time })} />
            <LumetraDivider />
            <ReminderSelectionListItem
              isEnabled={reminder.isEnabled}
              isClickable
              onTogglePress={() => void reminder.toggle()}
            />
          </View>
          <SubtasksContainer
            ref={subtasks}
            subtasks={unsaved?.subhabits ?? habitData?.subhabits ?? NO_SUBTASKS}
            habitId={habitData?.id ?? null}
            scrollViewRef={scrollView}
          />
        </View>
      </FormScrollView>
      <View style={styles.footer}>
        <VerticalGradient
          stops={[
            [0, getColor('transparentWhite')],
            [1, getColor('pureWhite')],
          ]}
          style={styles.footerFade}
        />
        <View
          style={[styles.footerContent, { paddingBottom: bottom, backgroundColor: getColor('pureWhite') }]}
        >
          <LumetraButton
            size="large"
            title={localize('editHabitSheet_saveButton_text')}
            onPress={onSavePress}
          />
        </View>
      </View>
      {isSaving && <LoadingView backgroundColor={getColor('overlay1')} />}
      <SettingsModal {...settingsModal} />
    </View>
  );
}

const NO_SUBTASKS: [] = [];

const styles = StyleSheet.create({
  screen: { flex: 1 },
  background: { position: 'absolute', top: scaleHeight(58), start: 0, end: 0, pointerEvents: 'none' },
  picture: { width: '100%', height: scaleHeight(278) },
  pictureEnd: { position: 'absolute', bottom: 0, start: 0, end: 0, height: scaleHeight(50) },
  scroll: { flex: 1, marginBottom: scaleHeight(IS_ANDROID ? 84 : 92) },
  content: { paddingBottom: scaleHeight(24) },
  column: { marginTop: scaleHeight(24), marginHorizontal: scaleWidth(24) },
  details: { marginTop: scaleHeight(16), paddingHorizontal: scaleWidth(12), borderRadius: scaleWidth(16) },
  footer: { position: 'absolute', bottom: 0, start: 0, end: 0 },
  footerFade: { height: scaleHeight(24) },
  footerContent: { paddingHorizontal: scaleWidth(24) },
});
