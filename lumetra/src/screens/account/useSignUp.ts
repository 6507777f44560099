import { randomId } from '@orlenta/platform';
import { useRef, useState } from 'react';

import { LumetraPubSub } from '../../bus/LumetraPubSub';
import { AuthRegisteredPubSubData } from '../../bus/messages';
import { useService } from '../../container/LumetraDependencyContainer';
import type { AskAboutGuestData, GuestSignIn } from '../../services/authentication/types';
import { useAuthenticationStore } from '../../services/authentication/useAuthenticationStore';
import { isRefusal } from '../../services/http/HttpServiceResponse';
import { useRequest } from '../parts/useRequest';
import { canSignUp, type SignUpForm } from './formRules';

interface SignUpOptions extends GuestSignIn {
  onSuccess?: () => void;
  /** The guest has signed up in another tab of the browser. */
  onAlreadyMember?: () => void;
}

/** Registers the guest under an e-mail address, then signs in with the new password. */
export function useSignUp({ onSuccess, onAlreadyMember, askAboutGuestData: ask }: SignUpOptions) {
  const validator = useService('IValidator');
  const identityApi = useService('IdentityApiService');
  const authentication = useService('IAuthenticationService');
  const { send, isLoading } = useRequest();
  const [form, setForm] = useState<SignUpForm>({ name: '', surname: '', email: '', password: '' });
  const [step, setStep] = useState<'register' | 'signIn' | 'done'>('register');
  const [form_token] = useState(randomId);
  /** The account may have been registered here although the response was lost. The next press then completes it. */
  const mayHaveRegistered = useRef(false);
  const answer = useRef<Awaited<ReturnType<AskAboutGuestData>>>(undefined);
  /** The sign-in needs the answer that was given for the registration, and so does the next press after an error. */
  const askAboutGuestData = ask && (async () => (answer.current ??= await ask()));

  async function registerAndSignIn() {
    const isCurrent = authentication.beginSignIn();
    if (step === 'register') {
      const response = await authentication.withGuestData(askAboutGuestData, (guest_data) =>
        identityApi.registerMatch({ ...form, guest_data, form_token }),
      );
      if (!response) return { isSuccessful: false, isShownInForm: true };
      mayHaveRegistered.current ||= !isRefusal(response);
      if (!response.isSuccessful) return response;
      setStep('signIn');
    }
    const { email: username, password } = form;
    const result = await authentication.authWithPassword({
      username,
      password,
      fromSignUpScreen: true,
      isCurrent,
      askAboutGuestData,
    });
    if (result.isSuccessful) {
      setStep('done');
      LumetraPubSub.publish(new AuthRegisteredPubSubData());
    }
    // A sign-in that was left for another one needs no message.
    return { ...result, isShownInForm: !result.errorMessage };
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
      if (!canSubmit || !isAuthenticated) return;
      if (userInfo?.isRegistered && !mayHaveRegistered.current) return onAlreadyMember?.();
      if (await send(registerAndSignIn)) onSuccess?.();
    },
  };
}
