import { fontFace } from '@orlenta/platform';

import { LumetraParsedText, type LumetraParseType } from '../../../components/parsedText';
import { useLocalization, useLumetraTheme } from '../../../provider';
import { scaleHeight } from '../../../scaling';
import { patternOf } from '../../../utilities/patternOf';

interface LinkProps {
  onPress?: () => void;
}

function BottomLine({ text, link }: { text: string; link: LumetraParseType }) {
  const { themeValueProvider } = useLumetraTheme();
  // A theme's primary colour can be that of the text.
  const { fontFamily, fontWeight } = fontFace(themeValueProvider.getFontStyle('body2SemiBold'));
  const style = { fontFamily, fontWeight, color: themeValueProvider.getColor('primaryColor') };
  return (
    <LumetraParsedText
      variant="body2Regular"
      alignSelf="center"
      textAlign="center"
      parse={[{ ...link, style }]}
    >
      {text}
    </LumetraParsedText>
  );
}

export function SignInLine({ onPress }: LinkProps) {
  const { localize } = useLocalization();
  const pattern = patternOf(localize('registerScreen_member_action_text'));
  return <BottomLine text={localize('registerScreen_member_text')} link={{ pattern, onPress }} />;
}

export function SignUpLine({ onPress }: LinkProps) {
  const { localize } = useLocalization();
  return (
    <BottomLine
      text={localize('signInScreen_signUp_text')}
      link={{ pattern: /\*.+?\*/, renderText: (text) => text.slice(1, -1), onPress }}
    />
  );
}

export interface LegalLinks {
  /** Called by the links of the legal footnote. */
  onPrivacyPress?: () => void;
  onTermsOfUsePress?: () => void;
}

export function LegalFootnote({ onPrivacyPress, onTermsOfUsePress }: LegalLinks) {
  const { localize } = useLocalization();
  const { themeValueProvider } = useLumetraTheme();
  const style = { color: themeValueProvider.getColor('globalUiCoolGray500') };
  return (
    <LumetraParsedText
      variant="body2Regular"
      color={themeValueProvider.getColor('globalUiCoolGray800')}
      margin={{ top: scaleHeight(24) }}
      parse={[
        { pattern: patternOf(localize('router_text_PRIVACY')), style, onPress: onPrivacyPress },
        { pattern: patternOf(localize('router_text_TERMS_OF_USE')), style, onPress: onTermsOfUsePress },
      ]}
    >
      {localize('registerScreen_termsFootnote_text')}
    </LumetraParsedText>
  );
}
