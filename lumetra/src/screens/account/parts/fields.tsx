import { isTouchScreen } from '@orlenta/platform';
import { useId, useState, type RefObject } from 'react';
import { View } from 'react-native';

import { LiveRegion } from '../../../components/liveRegion';
import {
  LumetraTextInput,
  type ILumetraTextInputRef,
  type LumetraTextInputProps,
} from '../../../components/textInput';
import { useService } from '../../../container/LumetraDependencyContainer';
import { LumetraStyleFormatter, LumetraText } from '../../../primitives';
import { useLocalization, useLumetraTheme } from '../../../provider';
import { scaleHeight } from '../../../scaling';
import type { LumetraColorKey } from '../../../theme';

interface FieldProps extends LumetraTextInputProps {
  /** The field that the return key moves on to. */
  next?: RefObject<ILumetraTextInputRef | null>;
  /** What is wrong with the text. Shown beneath once the user has left the field. */
  problem?: string | false;
  /** Why the text was refused. Shown beneath at once, in place of `problem`. */
  refusal?: string;
}

/** The longest texts that the identity API accepts. */
const MAX_LENGTH = { name: 100, email: 254, password: 200 };

/**
 * A press on a button below takes the focus from the field before it ends. A problem shown meanwhile would push the button
 * away, and the press would be lost.
 */
const PRESS_MS = 600;

/** A field of an account form. The keyboard must not correct names, addresses or passwords. */
export function LumetraFormField({ next, problem, refusal, margin, onSubmitEditing, ...props }: FieldProps) {
  const { themeValueProvider } = useLumetraTheme();
  const [wasLeft, setWasLeft] = useState(false);
  const problemId = useId();
  const shownProblem = refusal || (wasLeft && !!props.value && problem) || '';
  return (
    <View style={LumetraStyleFormatter.formatMargin(margin)}>
      <LumetraTextInput
        autoCorrect={false}
        maxLength={MAX_LENGTH.name}
        returnKeyType={next ? 'next' : 'done'}
        submitBehavior={next ? 'submit' : 'blurAndSubmit'}
        // In a browser with a real keyboard, a refused password can be corrected at once.
        blurOnSubmit={isTouchScreen()}
        onSubmitEditing={(event) => {
          setWasLeft(true);
          next?.current?.focus();
          onSubmitEditing?.(event);
        }}
        onBlur={() => setTimeout(setWasLeft, PRESS_MS, true)}
        accessibilityHint={shownProblem}
        {...({ 'aria-invalid': !!shownProblem, 'aria-describedby': problemId } as object)}
        {...props}
      />
      <LiveRegion id={problemId} text={shownProblem}>
        {!!shownProblem && (
          <LumetraText
            variant="footnote1Regular"
            color={themeValueProvider.getColor('globalUiSystemError')}
            margin={{ top: scaleHeight(4) }}
          >
            {shownProblem}
          </LumetraText>
        )}
      </LiveRegion>
    </View>
  );
}

/** Password managers store the address as the user name. Phone keyboards add a space after a suggestion. */
export function EmailField({ onChangeText, ...props }: FieldProps) {
  const { localize } = useLocalization();
  const validator = useService('IValidator');
  return (
    <LumetraFormField
      title={localize('signUpScreen_email_text_UC')}
      placeholder={localize('signUpScreen_mail_placeholder_text')}
      keyboardType="email-address"
      autoCapitalize="none"
      autoComplete="username"
      maxLength={MAX_LENGTH.email}
      problem={!validator.validateEmail(props.value ?? '') && localize('field_emailInvalid')}
      onChangeText={(text) => onChangeText?.(text.trim())}
      {...props}
    />
  );
}

export function PasswordField(props: FieldProps & { autoComplete: 'current-password' | 'new-password' }) {
  return <LumetraFormField password autoCapitalize="none" maxLength={MAX_LENGTH.password} {...props} />;
}

export function PasswordHint({ colorKey }: { colorKey: LumetraColorKey }) {
  const { localize, localizeNum } = useLocalization();
  const { themeValueProvider } = useLumetraTheme();
  return (
    <LumetraText variant="footnote1Regular" color={themeValueProvider.getColor(colorKey)}>
      {localizeNum(localize('changePassScreen_minChar_text'))}
    </LumetraText>
  );
}
