/*
 * Renders a logging tab as a question with a list of options, either with one answer or with
 * several. Both variants build their rows from the same label map and share one page layout, but
 * they differ in the hook that holds the selection. Option keys are strings in the lists, while
 * icons are looked up by number. The delete button appears only when the hook reports an existing
 * log.
 */
import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';

import { LumetraPubSub } from '../../../bus';
import { LumetraCheckboxGroup } from '../../../components/checkboxGroup';
import { LumetraDivider } from '../../../components/divider';
import { LumetraRadioGroup } from '../../../components/radioGroup';
import { LumetraEmojiIcon } from '../../../emoji';
import type { LocalizationKey } from '../../../localization';
import { LumetraText } from '../../../primitives';
import { useLocalization } from '../../../provider';
import { scaleHeight, scaleWidth } from '../../../scaling';
import { LoggingBottomSheetTabItemSelectPubSubData } from '../../data/messages';
import { CustomView } from '../../sheet/CustomView';
import { DeleteLogButton } from '../DeleteLogButton';
import { type TabPlacement, useLoggingTab } from '../useLoggingTab';
import type { OptionLabels } from './optionLabels';
import type { OptionIcons } from './options';
import {
  type LoggingTabSelectionChangeMiddleware,
  useLoggingTabWithCheckboxGroup,
} from './useLoggingTabWithCheckboxGroup';

interface ChoiceTabProps extends TabPlacement {
  question: LocalizationKey;
  labels: OptionLabels;
  icons?: OptionIcons;
}

const LIST_MARGIN = { top: scaleHeight(16) };

function useRows({ labels, icons }: ChoiceTabProps) {
  const { localize } = useLocalization();
  // `Object.entries` gives string keys, and lists integer keys in ascending order whatever order
  // the map was written in. Key "3" takes its icon from `icons[3]`; without an icon map the rows
  // have no icon.
  return Object.entries(labels).map(([key, label]) => ({
    key,
    label: localize(label),
    Icon: icons && <LumetraEmojiIcon emoji={icons[Number(key)]} />,
  }));
}

export function SingleChoiceTab(props: ChoiceTabProps) {
  const rows = useRows(props);
  const { values, setValues, exists, onDeleteLogPress } = useLoggingTab(props);

  function onItemSelect({ key }: { key: string }) {
    // Pressing the active option again neither publishes a selection nor sets the values.
    if (key === values[0]) return;
    LumetraPubSub.publish(new LoggingBottomSheetTabItemSelectPubSubData({ tabId: props.tabId }));
    // Replaces the whole list, so at most one option is selected after a press.
    setValues([key]);
  }

  return (
    <ChoicePage question={props.question} onDelete={exists ? onDeleteLogPress : undefined}>
      <LumetraRadioGroup
        data={rows}
        activeKey={values[0]}
        onChange={onItemSelect}
        divider={<LumetraDivider />}
        margin={LIST_MARGIN}
      />
    </ChoicePage>
  );
}

export function MultipleChoiceTab(
  props: ChoiceTabProps & { middleware?: LoggingTabSelectionChangeMiddleware },
) {
  const { tabId, date, isTabVisible, navigateNextPage, middleware } = props;
  const rows = useRows(props);
  // Unlike `useLoggingTab`, this hook takes the placement as separate arguments. The optional
  // middleware is passed on to it unchanged.
  const tab = useLoggingTabWithCheckboxGroup(tabId, date, isTabVisible, navigateNextPage, middleware);
  // The selections are converted to strings because the row keys are strings: a selection of 3 has
  // to match the row "3".
  return (
    <ChoicePage question={props.question} onDelete={tab.exists ? tab.onDeleteLogPress : undefined}>
      <LumetraCheckboxGroup
        data={rows}
        activeKeys={tab.selections.map(String)}
        onChange={tab.onSelectionChange}
        divider={<LumetraDivider />}
        margin={LIST_MARGIN}
      />
    </ChoicePage>
  );
}

interface ChoicePageProps {
  question: LocalizationKey;
  /**
   * Left undefined when there is no log to delete, which removes both the button and the divider
   * above it.
   */
  onDelete?: () => Promise<void>;
  children: ReactNode;
}

function ChoicePage({ question, onDelete, children }: ChoicePageProps) {
  const { localize } = useLocalization();
  return (
    <CustomView style={styles.page}>
      <LumetraText variant="headline2">{localize(question)}</LumetraText>
      {children}
      {onDelete && (
        <>
          <LumetraDivider />
          <DeleteLogButton onPress={onDelete} />
        </>
      )}
    </CustomView>
  );
}

const styles = StyleSheet.create({ page: { paddingHorizontal: scaleWidth(24) } });
