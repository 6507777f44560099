/** The package's fixed settings. */
export const LumetraConfig = {
  /** The window size that all lengths are designed for. */
  designWidth: 375,
  designHeight: 812,
  /** Used when the device or the caller asks for a language that is not available. */
  fallbackLanguage: 'en',
} as const;
