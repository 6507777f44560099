import { elementOf, returnFocus } from '@orlenta/platform';
import { useEffect, useEffectEvent, type RefObject } from 'react';
import type { View } from 'react-native';

const FOCUSABLE = 'a[href], button, input, select, textarea, [tabindex]:not([tabindex="-1"])';

/** The stack of open modals. Only the last one handles keys, except for those in a covered part of the page. */
const openModals: HTMLElement[] = [];
const topModal = () => openModals.findLast((modal) => !modal.closest('[inert]'));

/** The radios of a group are one stop of the Tab key. */
const stopOf = (element?: Element | null) =>
  (element?.matches('[role="radio"]') && element.closest('[role="radiogroup"]')) || element;

function cycleFocus(event: KeyboardEvent, modal: HTMLElement) {
  const stops = Array.from(modal.querySelectorAll<HTMLElement>(FOCUSABLE)).filter(
    (element) =>
      element.tabIndex >= 0 &&
      !element.matches(':disabled') &&
      !element.closest('[inert]') &&
      element.getClientRects().length > 0,
  );
  const edge = event.shiftKey ? stops[0] : stops.at(-1);
  const current = stopOf(document.activeElement);
  // The focused radio need not be the one that is its group's tab stop.
  const isInside = stops.some((stop) => stopOf(stop) === current);
  if (isInside && current !== stopOf(edge)) return;
  event.preventDefault();
  (event.shiftKey ? stops.at(-1) : stops[0])?.focus();
}

/** Traps the focus inside the visible modal, restores it afterwards, and handles Escape. */
export function useModalKeyboard(
  modalRef: RefObject<View | null>,
  isVisible: boolean,
  onEscape: () => void,
): void {
  const escape = useEffectEvent(onEscape);

  useEffect(() => {
    const modal = elementOf(modalRef.current);
    if (!isVisible || !modal) return;

    const opener = document.activeElement as HTMLElement | null;
    openModals.push(modal);
    if (!modal.contains(opener)) modal.focus({ preventScroll: true });

    const onKeyDown = (event: KeyboardEvent) => {
      // An alert above this modal has the focus and handles the keys itself.
      const isOurs = document.activeElement === document.body || modal.contains(document.activeElement);
      if (event.isComposing || !isOurs || topModal() !== modal) return;
      if (event.key === 'Tab') cycleFocus(event, modal);
      if (event.key === 'Escape') {
        event.preventDefault();
        escape();
      }
    };
    // Listen in the capture phase, because text inputs stop key events from bubbling.
    document.addEventListener('keydown', onKeyDown, true);

    return () => {
      document.removeEventListener('keydown', onKeyDown, true);
      openModals.splice(openModals.indexOf(modal), 1);
      const isFocusLeftBehind =
        document.activeElement === document.body || modal.contains(document.activeElement);
      if (isFocusLeftBehind && !modal.contains(opener)) returnFocus(opener);
    };
  }, [modalRef, isVisible]);
}
