import { resolveService } from '../serviceLocator';

/**
 * Remembers who is signed in. The answer tells later whether that is still so: what was asked for somebody else
 * must not be kept.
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
