import type { KeyboardEvent } from 'react';

export const pressableText = (onPress: (event: never) => void): object => ({
  accessibilityRole: 'link',
  tabIndex: 0,
  onKeyDown: (event: KeyboardEvent) => {
    if (event.key === 'Enter') onPress(event as never);
  },
});
