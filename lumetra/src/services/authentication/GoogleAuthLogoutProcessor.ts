import type { IAuthLogoutProcessor } from './types';

/** Does nothing: `GoogleAuthenticator` signs out of Google itself before every sign-in. */
export class GoogleAuthLogoutProcessor implements IAuthLogoutProcessor {
  async process(): Promise<void> {}
}
