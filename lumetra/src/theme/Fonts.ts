/** The font family names under which the app registers its fonts. */
export const Fonts = {
  Inter: {
    Bold: 'Inter-Bold',
    Medium: 'Inter-Medium',
    MediumItalic: 'Inter-MediumItalic',
    Regular: 'Inter-Regular',
    SemiBold: 'Inter-SemiBold',
    ExtraBoldItalic: 'Inter-ExtraBoldItalic',
  },
  Almarai: {
    Bold: 'Almarai-Bold',
    Regular: 'Almarai-Regular',
  },
} as const;
