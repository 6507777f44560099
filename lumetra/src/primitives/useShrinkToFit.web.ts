import { elementOf } from '@orlenta/platform';
import { useEffect, useEffectEvent, useLayoutEffect, type RefObject } from 'react';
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

const isCut = (element: HTMLElement, fontSize: number) =>
  element.scrollWidth > element.clientWidth ||
  isSlightlyTooLong(element) ||
  element.scrollHeight - element.clientHeight > fontSize / 2;

/** Reduces the font size until the text is no longer truncated. */
function shrinkToFit(element: HTMLElement, fontSize: number, minScale: number): void {
  let part = 1;
  do {
    element.style.fontSize = `${fontSize * part}px`;
    part -= STEP;
  } while (part >= minScale && isCut(element, fontSize));
}

/** A limit of several lines also cuts off the dots below Arabic letters, which a text that fits can do without. */
function showWhole(element: HTMLElement, fontSize: number): void {
  element.style.overflow = '';
  if (!isCut(element, fontSize)) element.style.overflow = 'visible';
}

/** Calls back when the element or its parent is resized, or a font has loaded. Returns the function that stops it. */
function onLayoutChange(element: HTMLElement, callback: () => void): () => void {
  let frame = 0;
  // Resizing an element inside the observer's callback raises a "ResizeObserver loop" error.
  const schedule = () => {
    cancelAnimationFrame(frame);
    frame = requestAnimationFrame(callback);
  };
  const observer = new ResizeObserver(schedule);
  observer.observe(element);
  if (element.parentElement) observer.observe(element.parentElement);
  document.fonts.addEventListener('loadingdone', schedule);
  return () => {
    cancelAnimationFrame(frame);
    observer.disconnect();
    document.fonts.removeEventListener('loadingdone', schedule);
  };
}

export function useShrinkToFit(text: RefObject<Text | null>, settings: TextProps): void {
  const { adjustsFontSizeToFit, minimumFontScale = MIN_FONT_SCALE, numberOfLines = 1 } = settings;
  const isMeasured = adjustsFontSizeToFit || numberOfLines > 1;
  const fontSize = isMeasured ? StyleSheet.flatten(settings.style).fontSize : undefined;
  const fit = useEffectEvent((element: HTMLElement) => {
    if (!fontSize) return;
    if (adjustsFontSizeToFit) shrinkToFit(element, fontSize, minimumFontScale);
    if (numberOfLines > 1) showWhole(element, fontSize);
  });
  useLayoutEffect(() => {
    if (fontSize) fit(elementOf(text.current!));
  });
  useEffect(() => {
    const element = elementOf(text.current);
    if (element && fontSize) return onLayoutChange(element, () => fit(element));
  }, [text, fontSize]);
}
