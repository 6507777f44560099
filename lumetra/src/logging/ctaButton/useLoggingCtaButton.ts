import { createRef } from 'react';
import { create } from 'zustand';

const INITIAL_LOGGING_CTA_BUTTON_STATE = { title: '', disabled: true, loading: false, variant: 'log' };

const useLoggingCtaButtonStore = create(() => INITIAL_LOGGING_CTA_BUTTON_STATE);

/** Set while the button is mounted. */
export const loggingCtaButtonRef = createRef<{ startRippleAnimation(): Promise<void> }>();

export const resetLoggingCtaButton = () =>
  useLoggingCtaButtonStore.setState(INITIAL_LOGGING_CTA_BUTTON_STATE, true);

const actions = {
  setTitle: (title: string) => useLoggingCtaButtonStore.setState({ title }),
  setDisabled: (disabled: boolean) => useLoggingCtaButtonStore.setState({ disabled }),
  setVariant: (variant: string) => useLoggingCtaButtonStore.setState({ variant }),
  setLoading: (loading: boolean) => useLoggingCtaButtonStore.setState({ loading }),
  reset: resetLoggingCtaButton,
  /** Resolves when the ripple covers the button; at once without a button, or while a ripple runs. */
  startRippleAnimation: async () => loggingCtaButtonRef.current?.startRippleAnimation(),
};

/** The state of the one log button that all tabs share. */
export function useLoggingCtaButton() {
  return { ...useLoggingCtaButtonStore(), ...actions };
}
