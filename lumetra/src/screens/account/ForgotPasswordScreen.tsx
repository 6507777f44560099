import { useState, type ReactNode } from 'react';
import { LayoutAnimation } from 'react-native';

import { LumetraButton } from '../../components/button';
import { useService } from '../../container/LumetraDependencyContainer';
import { IcCircularCheck } from '../../icons';
import { useLocalization, useLumetraTheme } from '../../provider';
import { scaleHeight } from '../../scaling';
import { FormPage } from '../parts/FormPage';
import { NoticePage } from '../parts/NoticePage';
import { FormHeader, type Scenery } from '../parts/scenery';
import { ScreenDescription, ScreenTitle } from '../parts/texts';
import { useRequest } from '../parts/useRequest';
import { EmailField } from './parts/fields';

export interface ForgotPasswordScreenProps extends Scenery {
  /** Called by the button of the success page. */
  onBackPress: () => void;
  /** Replaces the form's title. */
  TitleComponent?: ReactNode;
  /** What the e-mail field contains at first. */
  defaultEmail?: string;
  /** The figure of the success page. */
  successFigure?: Scenery['figure'];
}

/** Requests a password-reset e-mail. */
export function ForgotPasswordScreen({ onBackPress, successFigure, ...form }: ForgotPasswordScreenProps) {
  const identityApi = useService('IdentityApiService');
  const { send, isLoading } = useRequest();
  const [isSent, setIsSent] = useState(false);

  const requestLink = async (email: string) => {
    if (!(await send(() => identityApi.forgotPassword({ email })))) return;
    LayoutAnimation.easeInEaseOut();
    setIsSent(true);
  };

  return isSent ? (
    <ForgotPasswordSuccessContent onBackPress={onBackPress} figure={successFigure} ground={form.ground} />
  ) : (
    <ForgotPasswordForm {...form} onSubmit={requestLink} isSubmitButtonLoading={isLoading} />
  );
}

interface ForgotPasswordFormProps extends Omit<ForgotPasswordScreenProps, 'onBackPress' | 'successFigure'> {
  onSubmit: (email: string) => void;
  isSubmitButtonLoading: boolean;
}

function ForgotPasswordForm({
  onSubmit,
  isSubmitButtonLoading,
  TitleComponent,
  defaultEmail = '',
  figure,
  ground,
}: ForgotPasswordFormProps) {
  const { localize } = useLocalization();
  const [email, setEmail] = useState(defaultEmail);
  const canSubmit = !isSubmitButtonLoading && email.trim() !== '';
  const submit = () => {
    if (canSubmit) onSubmit(email);
  };

  return (
    <FormPage ground={ground}>
      <FormHeader figure={figure}>
        {TitleComponent ?? <ScreenTitle>{localize('signInScreen_forgotpass_action_text')}</ScreenTitle>}
        <ScreenDescription>{localize('forgotpassScreen_description_text')}</ScreenDescription>
      </FormHeader>
      <EmailField
        value={email}
        onChangeText={setEmail}
        onSubmitEditing={submit}
        margin={{ bottom: scaleHeight(24) }}
      />
      <LumetraButton
        size="large"
        title={localize('forgotpassScreen_button_text')}
        loading={isSubmitButtonLoading}
        disabled={!canSubmit}
        onPress={submit}
      />
    </FormPage>
  );
}

function ForgotPasswordSuccessContent({
  onBackPress,
  ...scenery
}: Scenery & Pick<ForgotPasswordScreenProps, 'onBackPress'>) {
  const { localize } = useLocalization();
  const { themeValueProvider } = useLumetraTheme();
  return (
    <NoticePage
      {...scenery}
      icon={
        <IcCircularCheck
          size="massive"
          fillOpacity={1}
          fillColor={themeValueProvider.getColor('globalUiSystemSuccess')}
          color={themeValueProvider.getColor('globalUiOpacityWhite')}
        />
      }
      title={localize('forgotpassScreen_result_title_text')}
      description={localize('forgotpassScreen_result_description_text')}
      button={
        <LumetraButton
          size="large"
          variant="secondary"
          title={localize('forgotpassScreen_result_button_text')}
          onPress={onBackPress}
        />
      }
    />
  );
}
