/** The style of a hidden modal, as far as it differs from the visible one. */
export interface HiddenStyle {
  opacity?: number;
  scale?: number;
  /** The off-screen position. */
  side?: 'above' | 'below';
}

export const modalEntries = {
  fadeIn: { opacity: 0 },
  popIn: { opacity: 0, scale: 0.92 },
  slideInUp: { side: 'below' },
  slideInDown: { side: 'above' },
} satisfies Record<string, HiddenStyle>;

export const modalExits = {
  fadeOut: { opacity: 0 },
  popOut: { opacity: 0, scale: 0.96 },
  slideOutDown: { side: 'below' },
  slideOutUp: { side: 'above' },
} satisfies Record<string, HiddenStyle>;

export type ModalEntry = keyof typeof modalEntries;
export type ModalExit = keyof typeof modalExits;
