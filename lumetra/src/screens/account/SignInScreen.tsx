import { useRef, useState, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { LumetraButton } from '../../components/button';
import type { ILumetraTextInputRef } from '../../components/textInput';
import { LumetraText, LumetraTouchable } from '../../primitives';
import { useLocalization } from '../../provider';
import { scaleHeight } from '../../scaling';
import type { AuthenticatorId, AuthProvider } from '../../services/authentication/types';
import { useAuthentication } from '../../services/authentication/useAuthentication';
import { useLumetraToaster } from '../../toaster';
import { FormPage } from '../parts/FormPage';
import { FormHeader, type Scenery } from '../parts/scenery';
import { ScreenTitle } from '../parts/texts';
import { EmailField, PasswordField } from './parts/fields';
import { SignUpLine } from './parts/links';
import { GuestDataDialog, type GuestDataDialogRef } from './parts/GuestDataDialog';
import { SocialButtons, socialButtonsFor } from './parts/SocialButtons';

export interface SignInScreenProps extends Scenery {
  /** What the e-mail field contains at first. */
  defaultEmail?: string;
  /** Called with the address typed so far. */
  onForgotPasswordPress?: (email: string) => void;
  /** Called after a sign-in with a password or with a provider. */
  onAuthSuccess?: () => void;
  /** Shows the line that leads to the sign-up. */
  isSignUpButtonVisible?: boolean;
  onSignUpPress?: () => void;
  /** Replaces the title. */
  TitleComponent?: ReactNode;
  /** Apple, Google and Facebook by default. */
  availableExternalAuthenticators?: readonly AuthProvider[];
}

export function SignInScreen(props: SignInScreenProps) {
  const { onAuthSuccess, availableExternalAuthenticators: providers } = props;
  const { localize } = useLocalization();
  const question = useRef<GuestDataDialogRef>(null);
  const { authWithPassword, authWithThirdPartyAuthenticator, loadingAuthMethod } = useAuthentication({
    askAboutGuestData: async () => question.current?.ask(),
  });
  const { hideErrorMessage } = useLumetraToaster();
  const [username, setUsername] = useState(props.defaultEmail ?? '');
  const [password, setPassword] = useState('');
  const passwordField = useRef<ILumetraTextInputRef>(null);
  const canSignIn = loadingAuthMethod === undefined && username !== '' && password !== '';

  const signIn = async () => {
    if (canSignIn && (await authWithPassword({ username, password }))) onAuthSuccess?.();
  };
  const signInWith = async (id: AuthenticatorId) => {
    if (await authWithThirdPartyAuthenticator(id)) onAuthSuccess?.();
  };

  return (
    <FormPage
      ground={props.ground}
      footer={props.isSignUpButtonVisible && <SignUpLine onPress={props.onSignUpPress} />}
    >
      <FormHeader figure={props.figure}>
        {props.TitleComponent ?? <ScreenTitle>{localize('signInScreen_title_text')}</ScreenTitle>}
      </FormHeader>
      <View style={styles.fields}>
        <EmailField value={username} onChangeText={setUsername} next={passwordField} />
        <PasswordField
          ref={passwordField}
          title={localize('signUpScreen_password_text_UC')}
          placeholder={localize('signUpScreen_password_placeholder_text')}
          autoComplete="current-password"
          value={password}
          onChangeText={setPassword}
          onSubmitEditing={signIn}
        />
      </View>
      <LumetraTouchable
        opacity={1}
        onPress={() => {
          hideErrorMessage();
          props.onForgotPasswordPress?.(username);
        }}
        style={styles.forgot}
      >
        <LumetraText variant="body2Regular" alignSelf="center" textAlign="center">
          {localize('signInScreen_forgotpass_action_text')}
        </LumetraText>
      </LumetraTouchable>
      <LumetraButton
        size="large"
        title={localize('signInScreen_button_text')}
        loading={loadingAuthMethod === 'password'}
        disabled={!canSignIn}
        onPress={signIn}
      />
      {socialButtonsFor(providers).length > 0 && (
        <View style={styles.providers}>
          <LumetraText variant="overlineRegular" alignSelf="center" margin={{ bottom: scaleHeight(12) }}>
            {localize('signInScreen_OR_text')}
          </LumetraText>
          <SocialButtons providers={providers} loadingAuthMethod={loadingAuthMethod} onPress={signInWith} />
        </View>
      )}
      <GuestDataDialog ref={question} />
    </FormPage>
  );
}

const styles = StyleSheet.create({
  fields: { gap: scaleHeight(16) },
  forgot: { marginVertical: scaleHeight(8), paddingVertical: scaleHeight(12) },
  providers: { marginTop: scaleHeight(24), gap: scaleHeight(12) },
});
