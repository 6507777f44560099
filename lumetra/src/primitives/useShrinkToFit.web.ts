import { useLayoutEffect, type RefObject } from 'react';
import { StyleSheet, type Text, type TextProps } from 'react-native';

const SMALLEST_PART = 0.5;
const STEP = 0.05;

/** Draws a text smaller until no letter and no line is cut off. */
function shrinkToFit(element: HTMLElement, fontSize: number): void {
  let part = 1;
  const isCut = () =>
    element.scrollWidth > element.clientWidth || element.scrollHeight - element.clientHeight > fontSize / 2;
  do {
    element.style.fontSize = `${fontSize * part}px`;
    part -= STEP;
  } while (part >= SMALLEST_PART && isCut());
}

export function useShrinkToFit(text: RefObject<Text | null>, settings: TextProps): void {
  const { adjustsFontSizeToFit, style } = settings;
  useLayoutEffect(() => {
    const { fontSize } = StyleSheet.flatten(style);
    if (adjustsFontSizeToFit && fontSize) shrinkToFit(text.current as unknown as HTMLElement, fontSize);
  });
}
