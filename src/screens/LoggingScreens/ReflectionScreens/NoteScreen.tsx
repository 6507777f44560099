import {
  LumetraStatusBar,
  LumetraText,
  MAX_FONT_SIZE_MULTIPLIER,
  scaleHeight,
  scaleWidth,
  useLocalization,
} from '@orlenta/lumetra';
import { KeyboardSpacer, moveCaretToEnd } from '@orlenta/platform';
import { Keyboard, Pressable, StyleSheet, TextInput, View } from 'react-native';

import { IS_RTL } from '#/constants/AppConstantsIndex';
import { useQelNavigation, useTypedLumetraTheme } from '#/hooks';
import { useFontStyle } from '#/hooks/useFontStyle';
import { LoggingType } from '#/services/journal/reflection';

import { useLoggingScreenData } from '../useLoggingScreenData';
import { Header } from './components/Header';
import { useLeaveWithoutMood } from './components/useLeaveWithoutMood';
import { useWorkingValues } from './components/useWorkingValues';

const MAX_NOTE_LENGTH = 800;
const RULE_COUNT = 20;
const RULE_COLOR = 'rgba(215, 225, 250, 1)';
/** Also the height of a line of text, so that the text stands between the rules. */
const RULE_DISTANCE = Math.round(scaleWidth(41));

/** The note editor. The draft changes only through the header's button. */
export function NoteScreen() {
  useLeaveWithoutMood();
  const navigation = useQelNavigation();
  const { getColor } = useTypedLumetraTheme().themeValueProvider;
  const font = useFontStyle('body1Regular');
  const { localize } = useLocalization();
  const { dateText } = useLoggingScreenData();
  const { stored, values, change, commit } = useWorkingValues(LoggingType.Note);
  const backgroundColor = getColor('softIvory');
  const title = localize('noteSheet_title_text');

  const addNote = () => {
    commit();
    navigation.goBack();
  };

  return (
    <View style={[styles.fill, { backgroundColor }]}>
      <LumetraStatusBar barStyle="light-content" />
      <Header
        title={localize('noteSheet_topBar_text')}
        backgroundColor={backgroundColor}
        rightButtonText={localize('noteSheet_addNoteButton_text')}
        onRightButton={addNote}
      />
      <Pressable accessible={false} tabIndex={-1} onPress={Keyboard.dismiss} style={styles.titles}>
        <LumetraText variant="headline2">{title}</LumetraText>
        <LumetraText variant="body2Regular" color={getColor('globalUiCoolGray400')}>
          {dateText}
        </LumetraText>
      </Pressable>
      <View style={styles.page}>
        <View style={StyleSheet.absoluteFill}>
          {Array.from({ length: RULE_COUNT }, (_, index) => (
            <View key={index} style={styles.rule} />
          ))}
        </View>
        <TextInput
          multiline
          autoFocus
          ref={moveCaretToEnd}
          aria-label={title}
          value={values?.[0] ?? ''}
          onChangeText={(text) => change([text])}
          // The joined notes of two devices may be longer. Android would cut them off.
          maxLength={Math.max(MAX_NOTE_LENGTH, stored?.[0]?.length ?? 0)}
          maxFontSizeMultiplier={MAX_FONT_SIZE_MULTIPLIER}
          placeholder={localize('noteSheet_placeholdeer_text')}
          placeholderTextColor={getColor('globalUiCoolGray300')}
          cursorColor={getColor('habitGreen100')}
          selectionColor={getColor('habitGreen100')}
          style={[font, styles.input]}
        />
      </View>
      <KeyboardSpacer />
    </View>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  titles: { gap: scaleHeight(4), padding: scaleWidth(24) },
  page: { flex: 1, overflow: 'hidden' },
  rule: { height: RULE_DISTANCE, borderTopWidth: 1, borderColor: RULE_COLOR },
  input: {
    flex: 1,
    // Above the rules in a browser too, where a text area is not positioned.
    position: 'relative',
    paddingVertical: 0,
    paddingHorizontal: scaleWidth(24),
    lineHeight: RULE_DISTANCE,
    textAlign: IS_RTL ? 'right' : 'left',
    textAlignVertical: 'top',
    writingDirection: IS_RTL ? 'rtl' : 'ltr',
    // The caret shows the focus.
    outlineStyle: 'solid',
    outlineWidth: 0,
  },
});
