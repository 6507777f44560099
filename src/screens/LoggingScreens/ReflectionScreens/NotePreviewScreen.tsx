import {
  IcPlus,
  LumetraText,
  LumetraTouchable,
  scaleHeight,
  scaleWidth,
  useLocalization,
} from '@orlenta/lumetra';
import { StyleSheet, View } from 'react-native';

import { HandWriteIllustration } from '#/assets/illustrations/AppIllustrations';
import { mirroredInRtl } from '#/components/mirroredInRtl';
import { IS_RTL, Screens } from '#/constants/AppConstantsIndex';
import { Events } from '#/constants/events';
import { useQelNavigation, useTypedLumetraTheme } from '#/hooks';
import { Paper } from '#/screens/CalendarScreen/reflection/Paper';
import { logEvent } from '#/services/events/logEvent';
import { LoggingType } from '#/services/journal/reflection';

import { useLoggingScreenData } from '../useLoggingScreenData';
import { useDraftMood } from './components/useDraftMood';
import { useLeaveWithoutMood } from './components/useLeaveWithoutMood';
import { Question, WizardStep } from './components/WizardStep';

const HAND_SIZE = scaleWidth(120);

/** The last step: an optional note, and the button that saves the reflection. */
export function NotePreviewScreen() {
  useLeaveWithoutMood();
  const navigation = useQelNavigation();
  const { getColor } = useTypedLumetraTheme().themeValueProvider;
  const { localize } = useLocalization();
  const { values, insertLogData, isSaving } = useLoggingScreenData(LoggingType.Note);
  const mood = useDraftMood();
  const note = values?.[0];
  const green = getColor('habitGreen100');

  const openEditor = () => {
    if (isSaving) return;
    logEvent(Events.REFLECTION_ADD_NOTE_CLICKED);
    navigation.navigate(Screens.NOTE_SCREEN);
  };

  return (
    <WizardStep
      mood={mood}
      button={{
        title: 'todayReflectionSheet_addReflectionButton_text',
        loading: isSaving,
        onPress: () => void insertLogData(),
      }}
    >
      <View>
        <View style={[styles.hand, mirroredInRtl]}>
          <HandWriteIllustration width={HAND_SIZE} height={HAND_SIZE} />
        </View>
        <Question
          title="todayReflectionSheet_note_title_text"
          hint="todayReflectionSheet_note_description_text"
        />
      </View>
      <LumetraTouchable opacity={0.5} onPress={openEditor} style={styles.paper}>
        <Paper />
        <LumetraText
          variant="body2Regular"
          color={getColor(note ? 'globalUiCoolGray600' : 'globalUiCoolGray400')}
          alignSelf="stretch"
          hasOwnDirection
          limitLargeScaling
          numberOfLines={8}
        >
          {note || localize('todayReflectionSheet_note_placeholder_text')}
        </LumetraText>
        <View style={styles.addNote}>
          <LumetraText variant="ctaTextOnly" color={green} alignSelf="center">
            {localize('todayReflectionSheet_note_addNoteButton_text')}
          </LumetraText>
          <IcPlus size="small" color={green} />
        </View>
      </LumetraTouchable>
    </WizardStep>
  );
}

const styles = StyleSheet.create({
  hand: { alignSelf: 'center', marginBottom: scaleHeight(12) },
  paper: {
    alignSelf: 'center',
    justifyContent: 'space-between',
    width: scaleWidth(264),
    // On a short screen the sheet is less than square, and grows with its note.
    minHeight: Math.min(scaleHeight(264), scaleWidth(264)),
    gap: scaleWidth(8),
    padding: scaleWidth(27),
    paddingStart: scaleWidth(52),
    transform: [{ rotate: IS_RTL ? '3deg' : '-3deg' }],
  },
  addNote: { alignSelf: 'flex-end', flexDirection: 'row', alignItems: 'center', gap: scaleWidth(4) },
});
