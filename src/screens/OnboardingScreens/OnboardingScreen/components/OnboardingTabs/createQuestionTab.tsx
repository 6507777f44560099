/*
 * Builds onboarding pages that ask one question, each from a plain description of title, field and
 * answers. The stored answer comes in through `tabState` and marks the selected item; a press goes
 * out through `onChange` under the page's own `id`, and the selection then calls `onNextPress`.
 * The page keeps no answer of its own.
 */
import {
  LumetraEmojiIcon,
  LumetraEmojis,
  type LocalizationKey,
  scaleHeight,
  useLocalization,
} from '@orlenta/lumetra';
import { StyleSheet } from 'react-native';

import { OnboardingSelection } from '../../../components/OnboardingSelection/OnboardingSelection';
import { OnboardingScrollView } from '../../../components/OnboardingScrollView';
import type { OnboardingTab } from './OnboardingTabProps';
import { useOnboardingPagerDirection } from './useOnboardingPagerDirection';
import { useOnboardingTabWillBlur } from './useOnboardingTabWillBlur';

interface Question {
  title: LocalizationKey;
  /** The key of the answer in the page's state. */
  field: string;
  /**
   * Shown in this order. `value` identifies the item and is what gets stored, so it must be unique
   * within a question; `emoji` must be a key of `LumetraEmojis`.
   */
  answers: readonly {
    value: number;
    label: LocalizationKey;
    emoji: string;
    footnote?: LocalizationKey;
  }[];
}

/** A page with one question. Choosing an answer moves to the next page. */
export function createQuestionTab({ title, field, answers }: Question): OnboardingTab {
  return function OnboardingQuestionTab({ id, tabState, onChange, onNextPress, isTabVisible, footerHeight }) {
    const { localize, localizeNum } = useLocalization();
    const direction = useOnboardingPagerDirection();
    const willBlur = useOnboardingTabWillBlur(id, isTabVisible);
    const storedAnswer = (tabState as Record<string, number | undefined>)[field];
    // The hooks above must run before this return, as React needs the same hooks on each render. A
    // hidden page drops its content, but the choice survives because it lives in `tabState`.
    if (!isTabVisible || willBlur) return null;
    return (
      <OnboardingScrollView
        contentContainerStyle={[styles.content, { paddingBottom: footerHeight + scaleHeight(24) }]}
      >
        <OnboardingSelection
          title={localize(title)}
          items={answers.map(({ value, label, emoji, footnote }) => ({
            itemId: value,
            // The digits of two Unicode blocks would order the numbers of a range differently.
            label: localizeNum(localize(label)),
            footnote: footnote && localize(footnote),
            Icon: <LumetraEmojiIcon emoji={LumetraEmojis[emoji]} />,
          }))}
          selectedItemId={storedAnswer}
          onPressItem={(answer) => {
            // Pressing the selected answer again stores nothing; `onNextPress` is passed
            // separately and does not depend on this check.
            if (answer !== storedAnswer) onChange(id, { [field]: answer });
          }}
          onSelectItem={onNextPress}
          onboardingPagerDirection={direction}
        />
      </OnboardingScrollView>
    );
  };
}

const styles = StyleSheet.create({
  content: {
    paddingTop: scaleHeight(16),
  },
});
