/*
 * Lets the user write one free text note for the day. The text is held as the first entry of the
 * values from `useLoggingTab`, the same hook that the single choice tab uses. Focus drives the
 * layout: on Android the page shrinks to make room while typing, and on iOS the surrounding sheet
 * is expanded.
 */
import { systemName } from '@orlenta/platform';
import { useContext, useState } from 'react';
import { Keyboard, StyleSheet, View } from 'react-native';
import Animated, { Easing, useAnimatedStyle, withTiming } from 'react-native-reanimated';

import { LumetraTextArea } from '../../components/textArea';
import { LumetraText } from '../../primitives';
import { useLocalization } from '../../provider';
import { scaleHeight, scaleWidth } from '../../scaling';
import { SheetPositionContext } from '../sheet/sheetPosition';
import { DeleteLogButton } from './DeleteLogButton';
import type { LoggingTabProps } from './ILoggingTabHandler';
import { useLoggingTab } from './useLoggingTab';

const isIos = systemName === 'ios';

const MAX_NOTE_LENGTH = 10_000;
const ANDROID_HEIGHT = scaleHeight(500);
const ANDROID_HEIGHT_WHILE_TYPING = scaleHeight(320);
const RESIZE = { duration: 150, easing: Easing.out(Easing.exp) };

export function NotesLoggingTab(props: LoggingTabProps) {
  const { localize } = useLocalization();
  const sheet = useContext(SheetPositionContext);
  // A note is a list with one text. Clearing the field passes an empty list and not an empty text,
  // so "no note" has a single form.
  const { values, setValues, exists, onDeleteLogPress } = useLoggingTab(props);
  const [isFocused, setIsFocused] = useState(false);

  // On iOS the page itself follows the sheet and the keyboard, and the field fills it.
  const androidStyle = useAnimatedStyle(() => ({
    height: withTiming(isFocused ? ANDROID_HEIGHT_WHILE_TYPING : ANDROID_HEIGHT, RESIZE),
  }));
  // On Android the button also hides while the field has focus, when the page is at its smaller
  // height.
  const isDeleteVisible = exists && props.isTabVisible && (isIos || !isFocused);

  return (
    <Animated.View style={[styles.page, isIos ? styles.fill : androidStyle]}>
      <LumetraText variant="headline2" margin={{ bottom: scaleHeight(16) }}>
        {localize('calendarScreen_loggingModal_tab_9_title_text')}
      </LumetraText>
      <View style={styles.fill}>
        <LumetraTextArea
          title={localize('calendarScreen_loggingModal_tab_9_note_title_text')}
          placeholder={localize('calendarScreen_loggingModal_tab_9_note_placeholder_text')}
          maxLength={MAX_NOTE_LENGTH}
          height="100%"
          value={values[0] ?? ''}
          onChangeText={(text) => setValues(text ? [text] : [])}
          onFocus={() => {
            setIsFocused(true);
            // There is no sheet position on Android, so this does nothing there.
            sheet?.expand();
          }}
          onBlur={() => setIsFocused(false)}
        />
      </View>
      {isDeleteVisible && (
        <DeleteLogButton
          margin={{ top: isIos ? scaleHeight(8) : 0 }}
          onPress={() => {
            // On iOS the button can be pressed while the user is typing, so the keyboard is closed
            // before the deletion starts.
            Keyboard.dismiss();
            return onDeleteLogPress();
          }}
        />
      )}
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  page: { marginHorizontal: scaleWidth(24) },
  fill: { flex: 1 },
});
