import { systemName } from '@orlenta/platform';

import { LumetraSocialLoginButton } from '../../../components/socialLoginButton';
import { IcAppleColor, IcFacebookColor, IcGoogleColor } from '../../../icons';
import { useLocalization, useLumetraTheme } from '../../../provider';
import { AuthProvider, type AuthenticatorId } from '../../../services/authentication/types';

const BUTTONS = [
  { provider: AuthProvider.APPLE, id: 'apple', Icon: IcAppleColor, title: 'registerScreen_appleLogin_text' },
  {
    provider: AuthProvider.GOOGLE,
    id: 'google',
    Icon: IcGoogleColor,
    title: 'registerScreen_googleLogin_text',
  },
  {
    provider: AuthProvider.FACEBOOK,
    id: 'facebook',
    Icon: IcFacebookColor,
    title: 'registerScreen_fbLogin_text',
  },
] as const;

/** The buttons in their fixed order; all of them without a list. Apple's is for iOS only. */
export const socialButtonsFor = (providers?: readonly AuthProvider[]) =>
  BUTTONS.filter(
    ({ id, provider }) => (providers?.includes(provider) ?? true) && (id !== 'apple' || systemName === 'ios'),
  );

interface SocialButtonsProps {
  providers?: readonly AuthProvider[];
  loadingAuthMethod?: string;
  onPress: (id: AuthenticatorId) => void;
}

export function SocialButtons({ providers, loadingAuthMethod, onPress }: SocialButtonsProps) {
  const { localize } = useLocalization();
  const { themeValueProvider } = useLumetraTheme();
  const appleColor = themeValueProvider.getColor('uiDorvikDarkBlueDarken1');
  return socialButtonsFor(providers).map(({ id, Icon, title }) => (
    <LumetraSocialLoginButton
      key={id}
      icon={<Icon size="medium" color={id === 'apple' ? appleColor : undefined} />}
      title={localize(title)}
      loading={loadingAuthMethod === id}
      disabled={loadingAuthMethod !== undefined}
      onPress={() => onPress(id)}
    />
  ));
}
