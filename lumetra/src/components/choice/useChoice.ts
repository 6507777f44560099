import { useHapticFeedback } from '../../hooks';
import { choiceControl } from './choiceControl';
import type { ILumetraSelectionListItemContext, ILumetraSelectionListItemProps } from './types';

/** The accessibility role for each type of mark. */
const ROLES = { radiobutton: 'radio', checkbox: 'checkbox', toggle: 'switch' } as const;

/** The pressable props of a row or card, and the context that is passed to its callbacks. */
export function useChoice(props: ILumetraSelectionListItemProps, roleWithoutType: 'button' | 'switch') {
  const { type, disabled, id, isSelected, hapticEnabled, onPress } = props;
  const haptics = useHapticFeedback();
  const context: ILumetraSelectionListItemContext = { type, disabled, id };
  const control = choiceControl({
    role: (type && ROLES[type]) ?? roleWithoutType,
    isChosen: isSelected,
    isDisabled: disabled,
    onPress: () => {
      if (hapticEnabled) haptics.triggerSelection();
      onPress?.(context);
    },
  });
  return { context, control };
}
