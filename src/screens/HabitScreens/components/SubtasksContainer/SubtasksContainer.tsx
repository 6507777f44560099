import type { SubhabitToSave } from '@orlenta/contract';
import {
  IcCircularMinus,
  IcCircularPlus,
  LumetraText,
  scaleHeight,
  scaleWidth,
  useLocalization,
} from '@orlenta/lumetra';
import { ignoreDoublePress } from '@orlenta/platform';
import { type Ref, type RefObject, useEffect, useImperativeHandle, useRef, useState } from 'react';
import { type ScrollView, StyleSheet, type TextInput, View } from 'react-native';

import { useTypedLumetraTheme } from '#/hooks';

import { NAME_CHARACTER_LIMIT } from '../HabitCard/nameCharacterLimit';
import { RemovedRow, SubtaskRow } from './SubtaskRow';
import {
  entriesOf,
  canAddSubtask,
  subtasksOf,
  withoutEmptyTitles,
  withoutSubtask,
  withSubtask,
  withTitle,
} from './subtaskRows';

export interface SubtasksContainerRef {
  /** Returns the same array as the `subtasks` prop if nothing was changed. */
  fetchSubtasks: () => SubhabitToSave[];
}

interface SubtasksContainerProps {
  ref?: Ref<SubtasksContainerRef>;
  /** Null for a new habit. */
  habitId: string | null;
  subtasks: SubhabitToSave[];
  /** Scrolled to its end where sub-tasks are added. */
  scrollViewRef: RefObject<ScrollView | null>;
}

export function SubtasksContainer({ ref, habitId, subtasks, scrollViewRef }: SubtasksContainerProps) {
  const { localize } = useLocalization();
  const { themeValueProvider } = useTypedLumetraTheme();
  const newTitleField = useRef<TextInput>(null);
  const [unchanged] = useState(() => entriesOf(subtasks));
  const [entries, setEntries] = useState(unchanged);
  const [newTitle, setNewTitle] = useState('');
  const { getColor } = themeValueProvider;
  useImperativeHandle(ref, () => ({
    fetchSubtasks: () => {
      // A title that was typed and not added yet is meant to be saved, too.
      const current = withSubtask(entries, newTitle, habitId);
      if (current !== entries) {
        setEntries(current);
        setNewTitle('');
      }
      return current === unchanged ? subtasks : subtasksOf(current);
    },
  }));

  const scrollToEnd = () => scrollViewRef.current?.scrollToEnd({ animated: true });

  const lastCount = useRef(entries.length);
  useEffect(() => {
    const hasGrown = entries.length > lastCount.current;
    lastCount.current = entries.length;
    if (!hasGrown) return;
    // In the next frame, when the new row has been laid out.
    const frame = requestAnimationFrame(() => scrollViewRef.current?.scrollToEnd({ animated: true }));
    return () => cancelAnimationFrame(frame);
  }, [entries.length, scrollViewRef]);

  const add = () => {
    const extended = withSubtask(entries, newTitle, habitId);
    if (extended === entries) return;
    // Another row comes under the finger, with a button that removes it.
    ignoreDoublePress();
    setEntries(extended);
    setNewTitle('');
    newTitleField.current?.focus();
  };

  return (
    <View style={[styles.box, { backgroundColor: getColor('globalUiOpacityWhite') }]}>
      <LumetraText variant="body3Medium" color={getColor('globalUiCoolGray400')}>
        {localize('editHabitScreen_Subtasks_title_text')}
      </LumetraText>
      {entries.map(({ key, subtask: { title }, isRemoved }) =>
        isRemoved ? (
          <RemovedRow key={key} title={title} />
        ) : (
          <SubtaskRow
            key={key}
            title={title}
            accessibilityLabel={localize('editHabitScreen_Subtasks_title_text')}
            maxLength={NAME_CHARACTER_LIMIT}
            onChangeText={(text) => setEntries((current) => withTitle(current, key, text))}
            onBlur={() => setEntries(withoutEmptyTitles)}
            Icon={IcCircularMinus}
            buttonName={`${localize('pictureBottomSheet_remove_text')}: ${title}`}
            onButtonPress={() => setEntries((current) => withoutSubtask(current, key))}
          />
        ),
      )}
      {canAddSubtask(entries) && (
        <SubtaskRow
          ref={newTitleField}
          title={newTitle}
          placeholder={localize('editHabitScreen_Subtasks_description_text')}
          maxLength={NAME_CHARACTER_LIMIT}
          returnKeyType="done"
          blurOnSubmit={false}
          onChangeText={setNewTitle}
          onFocus={scrollToEnd}
          onSubmitEditing={add}
          Icon={IcCircularPlus}
          buttonName={localize('editHabitScreen_Subtasks_description_text')}
          onButtonPress={add}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  box: {
    marginTop: scaleHeight(16),
    paddingTop: scaleHeight(16),
    paddingHorizontal: scaleWidth(12),
    borderRadius: scaleWidth(16),
  },
});
