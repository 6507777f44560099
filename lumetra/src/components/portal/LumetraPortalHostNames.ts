/** The design system's hosts, from bottom to top. Apps add their own names. */
export const LumetraPortalHostNames = {
  /** Above every screen. Modals render here by default. */
  ModalHost: 'ModalHost',
  /** Above open modals. */
  HighestOrderHost: 'HighestOrderHost',
} as const;
