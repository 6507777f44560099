import type { ComponentType } from 'react';
import type { ColorValue } from 'react-native';

/** A line of text in the colours of its kind. */
export interface StandardToast {
  type: 'success' | 'error' | 'warning';
  message: string;
}

/** A card with a picture and two texts. */
export interface CustomToast extends CustomToastContent {
  type: 'custom';
  /** A press on the card hides it. */
  shouldHideOnPress?: boolean;
}

export interface CustomToastContent {
  title: string;
  message: string;
  titleColor: ColorValue;
  descriptionColor: ColorValue;
  backgroundColor: ColorValue;
  /** Rendered at the start of the card. */
  Visual?: ComponentType;
  /** The control at the end of the card: a close button, a detail arrow, or none. */
  variant?: 'close' | 'detail';
  onGoToDetail?: () => void;
}

export type ToastMessage = (StandardToast | CustomToast) & {
  /** A new message replaces an earlier one of the same form. Set by `useLumetraToaster`. */
  form?: string;
};
