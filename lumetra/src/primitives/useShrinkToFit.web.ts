import { useLayoutEffect, type RefObject } from 'react';
import { StyleSheet, type Text, type TextProps } from 'react-native';

const MIN_FONT_SCALE = 0.5;
const STEP = 0.05;

/** `scrollWidth` is rounded, but a line that is a fraction of a pixel too long already gets an ellipsis. */
function isSlightlyTooLong(element: HTMLElement): boolean {
  if (getComputedStyle(element).whiteSpace !== 'nowrap') return false;
  const content = document.createRange();
  content.selectNodeContents(element);
  return content.getBoundingClientRect().width > element.getBoundingClientRect().width + 0.02;
}

/** Reduces the font size until the text is no longer truncated. */
function shrinkToFit(element: HTMLElement, fontSize: number): void {
  let part = 1;
  const isCut = () =>
    element.scrollWidth > element.clientWidth ||
    isSlightlyTooLong(element) ||
    element.scrollHeight - element.clientHeight > fontSize / 2;
  do {
    element.style.fontSize = `${fontSize * part}px`;
    part -= STEP;
  } while (part >= MIN_FONT_SCALE && isCut());
}

export function useShrinkToFit(text: RefObject<Text | null>, settings: TextProps): void {
  const { adjustsFontSizeToFit, style } = settings;
  useLayoutEffect(() => {
    const { fontSize } = StyleSheet.flatten(style);
    if (adjustsFontSizeToFit && fontSize) shrinkToFit(text.current as unknown as HTMLElement, fontSize);
  });
}
