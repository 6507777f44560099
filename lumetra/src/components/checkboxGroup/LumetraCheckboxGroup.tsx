import type { ReactNode } from 'react';
import { View } from 'react-native';

import { LumetraStyleFormatter, type LumetraMargin } from '../../primitives';
import { LumetraSelectionListItem, type LumetraSelectionGroupItem } from '../selectionListItem';

export interface LumetraCheckboxGroupProps<Item extends LumetraSelectionGroupItem> {
  /** The entries from top to bottom. */
  data?: readonly Item[];
  /** Keys of the selected entries. */
  activeKeys?: readonly string[];
  /** Called with the pressed entry; the caller adds it to the selection or takes it out. */
  onChange?: (item: Item) => void;
  /** Drawn between the rows. */
  divider?: ReactNode;
  margin?: LumetraMargin;
}

/** A multiple-choice list of rows. */
export function LumetraCheckboxGroup<Item extends LumetraSelectionGroupItem>({
  data = [],
  activeKeys = [],
  onChange,
  divider,
  margin,
}: LumetraCheckboxGroupProps<Item>) {
  return (
    <View role="group" style={LumetraStyleFormatter.formatMargin(margin)}>
      {data.map((item, index) => (
        <View key={item.key}>
          <LumetraSelectionListItem
            type="checkbox"
            id={item.key}
            label={item.label}
            footnote={item.footnote}
            disabled={item.disabled}
            Icon={item.Icon}
            renderTag={item.renderTag}
            isSelected={activeKeys.includes(item.key)}
            onPress={() => onChange?.(item)}
          />
          {index < data.length - 1 && divider}
        </View>
      ))}
    </View>
  );
}
