import { spaceKey } from './choiceKeys';

interface Choice {
  role: 'radio' | 'checkbox' | 'switch' | 'button';
  isChosen?: boolean;
  /** A disabled choice still takes the touch, so that nothing beneath gets it. */
  isDisabled?: boolean;
  onPress: () => void;
}

/** What makes a press area a choice for fingers, keys and screen readers alike. */
export function choiceControl({ role, isChosen = false, isDisabled = false, onPress }: Choice) {
  const press = () => {
    if (!isDisabled) onPress();
  };
  return {
    role,
    ...(role !== 'button' && { 'aria-checked': isChosen, ...spaceKey(press) }),
    'aria-disabled': isDisabled,
    // In a browser the press area replaces "aria-disabled" by its own state.
    ...({ accessibilityDisabled: isDisabled } as object),
    onPress: press,
  };
}
