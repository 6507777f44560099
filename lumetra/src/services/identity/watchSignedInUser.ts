import { resolveService } from '../../container/LumetraDependencyContainer';
import { isStillFor } from './isStillFor';

/**
 * Returns a check of whether the current user is still signed in: a response for a previous user
 * must not be stored.
 *
 * @example
 * const isSameUser = watchSignedInUser();
 * const response = await this.appApi.get('/api/v1/user/summary');
 * if (isSameUser()) useUserStore.setState({ userSummary: response.data });
 */
export function watchSignedInUser(): () => boolean {
  const identityApi = resolveService('IdentityApiService');
  const userId = identityApi.getCredentials()?.userId;
  return () => identityApi.getCredentials()?.userId === userId;
}

/** Like `watchSignedInUser`, but a guest who takes everything along into an account stays the same person. */
export function watchSignedInPerson(): () => boolean {
  const identityApi = resolveService('IdentityApiService');
  const userId = identityApi.getCredentials()?.userId;
  return () => isStillFor(identityApi.getCredentials(), { userId, followsGuest: true });
}
