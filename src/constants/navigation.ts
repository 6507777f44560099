/** The two navigators between which the root stack switches. */
export const NavigationStack = {
  EXTERNAL_STACK: 'EXTERNAL_STACK',
  INTERNAL_STACK: 'INTERNAL_STACK',
} as const;

export type NavigationStackName = keyof typeof NavigationStack;

/** The app's own portal hosts. */
export const PortalHostNames = {
  OverRootStack: 'OverRootStack',
  InternalTab: 'InternalTab',
  OnboardingTabFooter: 'OnboardingTabFooter',
} as const;
