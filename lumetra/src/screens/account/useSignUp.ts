import { useRef, useState } from 'react';

import { LumetraPubSub } from '../../bus/LumetraPubSub';
import { AuthRegisteredPubSubData } from '../../bus/messages';
import { useService } from '../../container/LumetraDependencyContainer';
import { useAuthenticationStore } from '../../services/authentication/useAuthenticationStore';
import { useRequest } from '../parts/useRequest';
import { canSignUp, type SignUpForm } from './formRules';

/** Registers the anonymous account under an e-mail address, then signs in with the new password. */
export function useSignUp(onSuccess?: () => void) {
  const validator = useService('IValidator');
  const identityApi = useService('IdentityApiService');
  const authentication = useService('IAuthenticationService');
  const { send, isLoading } = useRequest();
  const [form, setForm] = useState<SignUpForm>({ name: '', surname: '', email: '', password: '' });
  const [step, setStep] = useState<'register' | 'signIn' | 'done'>('register');
  /** The account may have been registered here although the response was lost. The next press then completes it. */
  const hasSent = useRef(false);

  async function registerAndSignIn() {
    if (step === 'register') {
      hasSent.current = true;
      const response = await identityApi.registerMatch(form);
      if (!response.isSuccessful) return response;
      setStep('signIn');
    }
    const { email: username, password } = form;
    const result = await authentication.authWithPassword({ username, password, fromSignUpScreen: true });
    if (result.isSuccessful) {
      setStep('done');
      LumetraPubSub.publish(new AuthRegisteredPubSubData());
    }
    return result;
  }

  const isBusy = isLoading || step === 'done';
  const canSubmit = !isBusy && canSignUp(form, (text) => validator.validateEmail(text));

  return {
    isBusy,
    canSubmit,
    /** Once the account exists, a retry only signs in, so an edit would not be saved. */
    field: (name: keyof SignUpForm) => ({
      value: form[name],
      disabled: step === 'signIn' && !isLoading,
      onChangeText: (text: string) => {
        if (!isBusy) setForm((current) => ({ ...current, [name]: text }));
      },
    }),
    async submit() {
      const { isAuthenticated, userInfo } = useAuthenticationStore.getState();
      const isMember = userInfo?.isRegistered && !hasSent.current;
      if (!canSubmit || !isAuthenticated || isMember) return;
      if (await send(registerAndSignIn)) onSuccess?.();
    },
  };
}
