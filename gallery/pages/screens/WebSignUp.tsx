/*
 * Runs the web sign-up screen against the app's real services. These are registered when the
 * module loads, then an anonymous user is created after mounting, and each outcome is reported
 * below the screen.
 */
import { useAuthentication, Web2AppSignUpScreen } from '@orlenta/lumetra';
import { useEffect, useEffectEvent } from 'react';

import { registerApiServices } from '#/services/api/register';
import { registerAuthenticationServices } from '#/services/authentication/register';
import { registerCQRSServices } from '#/services/cqrs/register';
import { resolveService } from '#/services/serviceLocator';
import { registerUserHandlers } from '#/services/user/register';

import { useReports } from '../../parts/useReports';

registerAuthenticationServices();
registerApiServices();
registerCQRSServices();
registerUserHandlers();

/** Registers a real anonymous account, which is kept apart from the app's own. */
export default function WebSignUp() {
  const [report, reports] = useReports('reports');
  const { authWithSilentUser } = useAuthentication();
  // An effect event sees the current `report` and `authWithSilentUser` without being a dependency,
  // so the effect runs on mount and not after each render.
  const start = useEffectEvent(async () => {
    const identityApi = resolveService('IdentityApiService');
    // Comes before the reset, so that the reset applies to the gallery's own key.
    await identityApi.init({ keychainKey: 'GalleryCredentials' });
    await identityApi.resetCredentials();
    if (await authWithSilentUser()) report('anonymous');
  });
  // `void` drops the promise, since React expects an effect to return a cleanup function or
  // nothing.
  useEffect(() => void start(), []);

  return (
    <>
      <Web2AppSignUpScreen
        onSignUpSuccess={() => report('registered')}
        onPrivacyPress={() => report('privacy')}
        onTermsOfUsePress={() => report('terms')}
      />
      {reports}
    </>
  );
}
