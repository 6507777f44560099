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
  /** A press on the card takes it away. */
  shouldHideOnPress?: boolean;
}

export interface CustomToastContent {
  title: string;
  message: string;
  titleColor: ColorValue;
  descriptionColor: ColorValue;
  backgroundColor: ColorValue;
  /** Stands where the card begins. */
  Visual?: ComponentType;
  /** Which control stands at the end: one that closes the toast, one that leads further, or none. */
  variant?: 'close' | 'detail';
  onGoToDetail?: () => void;
}

export type ToastMessage = StandardToast | CustomToast;
