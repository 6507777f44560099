import type { RefObject } from 'react';

import {
  LumetraTextInput,
  type ILumetraTextInputRef,
  type LumetraTextInputProps,
} from '../../../components/textInput';
import { LumetraText } from '../../../primitives';
import { useLocalization, useLumetraTheme } from '../../../provider';
import type { LumetraColorKey } from '../../../theme';

interface FieldProps extends LumetraTextInputProps {
  /** The field that the return key moves on to. */
  next?: RefObject<ILumetraTextInputRef | null>;
}

/** The longest texts that the identity API accepts. */
const MAX_LENGTH = { name: 100, email: 254, password: 200 };

/** A field of an account form. The keyboard must not correct names, addresses or passwords. */
export function LumetraFormField({ next, ...props }: FieldProps) {
  return (
    <LumetraTextInput
      autoCorrect={false}
      maxLength={MAX_LENGTH.name}
      returnKeyType={next ? 'next' : 'done'}
      submitBehavior={next ? 'submit' : 'blurAndSubmit'}
      onSubmitEditing={() => next?.current?.focus()}
      {...props}
    />
  );
}

/** Password managers store the address as the user name. */
export function EmailField(props: FieldProps) {
  const { localize } = useLocalization();
  return (
    <LumetraFormField
      title={localize('signUpScreen_email_text_UC')}
      placeholder={localize('signUpScreen_mail_placeholder_text')}
      keyboardType="email-address"
      autoCapitalize="none"
      autoComplete="username"
      maxLength={MAX_LENGTH.email}
      {...props}
    />
  );
}

export function PasswordField(props: FieldProps & { autoComplete: 'current-password' | 'new-password' }) {
  return <LumetraFormField password autoCapitalize="none" maxLength={MAX_LENGTH.password} {...props} />;
}

export function PasswordHint({ colorKey }: { colorKey: LumetraColorKey }) {
  const { localize } = useLocalization();
  const { themeValueProvider } = useLumetraTheme();
  return (
    <LumetraText variant="footnote1Regular" color={themeValueProvider.getColor(colorKey)}>
      {localize('changePassScreen_minChar_text')}
    </LumetraText>
  );
}
