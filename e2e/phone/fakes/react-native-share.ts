import { jest } from '@jest/globals';

export const Social = { Facebook: 'facebook', InstagramStories: 'instagramstories', Twitter: 'twitter' };

/** The Android packages of other apps on this phone. */
export const installedPackages = new Set<string>();

export default {
  /** The user closes the sheet without choosing an app. */
  open: jest.fn(async ({ failOnCancel = true }: { failOnCancel?: boolean }) => {
    if (failOnCancel) throw new Error('User did not share');
    return { success: false, dismissedAction: true };
  }),
  shareSingle: jest.fn(async (_options: object) => ({ success: true })),
  isPackageInstalled: async (name: string) => ({ isInstalled: installedPackages.has(name) }),
};
