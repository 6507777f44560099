/** The design system's own hosts, from the lower to the higher. Apps add names of their own. */
export const LumetraPortalHostNames = {
  /** Above every screen: where modals draw unless they are told otherwise. */
  ModalHost: 'ModalHost',
  /** Above open modals. */
  HighestOrderHost: 'HighestOrderHost',
} as const;
