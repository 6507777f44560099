import { ScrollView, type TextInput, type ViewStyle } from 'react-native';

import type { FormScrollViewProps } from './types';

// A browser keeps the focused field in view by itself.
export { Fragment as KeyboardProvider } from 'react';

/** A browser scrolls only until the text is in view. This is the room for the field's frame and a message below it. */
const FIELD_MARGIN = { scrollPaddingBottom: 48 } as ViewStyle;

export const FormScrollView = ({ style, ...props }: FormScrollViewProps) => (
  <ScrollView keyboardShouldPersistTaps="handled" style={[FIELD_MARGIN, style]} {...props} />
);

export const KeyboardSpacer = () => null;

/** Whether the focus of a text field opens a keyboard over the screen. */
export const isTouchScreen = (): boolean => matchMedia('(pointer: coarse)').matches;

/** A browser puts the caret before the text. Once the user has moved it, it stays, also while another window has the focus. */
export const moveCaretToEnd = (input: TextInput | null): void => {
  const field = input as HTMLTextAreaElement | null;
  field?.setSelectionRange(field.value.length, field.value.length);
};

export const isKeyboardOnCheckbox = (): boolean =>
  typeof document !== 'undefined' &&
  document.activeElement?.matches('[role="checkbox"]:focus-visible') === true;

/** Room for the focus ring, and for headers and buttons that lie over the edges of a scrolling area. */
const EDGE_PX = 64;

/** How far to scroll, given the control's distances from both edges of the scrolling area. */
function overhang(start: number, end: number): number {
  const space = start + end;
  const edge = Math.min(EDGE_PX, space / 2);
  if (space < 0) return 0;
  return start < edge ? start - edge : Math.max(0, edge - end);
}

function scrollTo(control: Element): void {
  for (let area = control.parentElement; area; area = area.parentElement) {
    const { overflowX, overflowY } = getComputedStyle(area);
    const [inner, outer] = [control.getBoundingClientRect(), area.getBoundingClientRect()];
    area.scrollBy(
      overflowX === 'auto' ? overhang(inner.left - outer.left, outer.right - inner.right) : 0,
      overflowY === 'auto' ? overhang(inner.top - outer.top, outer.bottom - inner.bottom) : 0,
    );
  }
}

/** Chromium leaves a control that gets the focus half hidden at the edge of a scrolling area, or beneath a header. */
function followFocus({ key }: KeyboardEvent): void {
  if (!/^(Tab|Arrow|Home|End)/.test(key)) return;
  const { activeElement: left } = document;
  requestAnimationFrame(() => {
    const { activeElement } = document;
    if (activeElement && activeElement !== left) scrollTo(activeElement);
  });
}

if (typeof document !== 'undefined') document.addEventListener('keydown', followFocus, { capture: true });
