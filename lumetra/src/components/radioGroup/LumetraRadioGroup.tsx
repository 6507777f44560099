import type { ReactNode } from 'react';
import { View } from 'react-native';

import { LumetraStyleFormatter, type LumetraMargin } from '../../primitives';
import { arrowKeys } from '../choice/choiceKeys';
import { LumetraSelectionListItem, type LumetraSelectionGroupItem } from '../selectionListItem';

export interface LumetraRadioGroupProps<Item extends LumetraSelectionGroupItem> {
  /** The entries from top to bottom. */
  data?: readonly Item[];
  /** Key of the selected entry. */
  activeKey?: string;
  /** Called with the pressed entry, also when it is selected already. */
  onChange?: (item: Item) => void;
  /** Prefix of the rows' React keys, for several groups on one screen. */
  customKey?: string;
  /** Drawn between the rows. */
  divider?: ReactNode;
  margin?: LumetraMargin;
  testID?: string;
}

/**
 * A single-choice list of rows.
 *
 * @example
 * <LumetraRadioGroup data={languages} activeKey={language} onChange={({ key }) => setLanguage(key)} />
 */
export function LumetraRadioGroup<Item extends LumetraSelectionGroupItem>({
  data = [],
  activeKey,
  onChange,
  customKey = '',
  divider,
  margin,
  testID,
}: LumetraRadioGroupProps<Item>) {
  return (
    <View
      testID={testID}
      role="radiogroup"
      {...arrowKeys()}
      style={LumetraStyleFormatter.formatMargin(margin)}
    >
      {data.map((item, index) => (
        <View key={`${customKey}_radio_${index}`}>
          <LumetraSelectionListItem
            type="radiobutton"
            id={`radio${index}`}
            label={item.label}
            footnote={item.footnote}
            disabled={item.disabled}
            Icon={item.Icon}
            renderTag={item.renderTag}
            isSelected={item.key === activeKey}
            onPress={() => onChange?.(item)}
          />
          {index < data.length - 1 && divider}
        </View>
      ))}
    </View>
  );
}
