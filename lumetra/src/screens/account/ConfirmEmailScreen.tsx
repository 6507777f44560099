import { LumetraButton } from '../../components/button';
import { useFullDisableGoBack } from '../../hooks/useFullDisableGoBack';
import { IcCircularSendInvite } from '../../icons';
import { useLocalization, useLumetraTheme } from '../../provider';
import type { LumetraColorKey } from '../../theme';
import { NoticePage } from '../parts/NoticePage';
import type { Scenery } from '../parts/scenery';

export interface ConfirmEmailScreenProps extends Scenery {
  onContinuePress: () => void;
  /** The colour of the icon's circle. */
  iconFillColorKey: LumetraColorKey;
}

/** Announces the confirmation mail after a sign-up. Only its button leaves it. */
export function ConfirmEmailScreen({
  onContinuePress,
  iconFillColorKey,
  ...scenery
}: ConfirmEmailScreenProps) {
  const { localize } = useLocalization();
  const { themeValueProvider } = useLumetraTheme();
  useFullDisableGoBack();
  return (
    <NoticePage
      {...scenery}
      icon={
        <IcCircularSendInvite
          size="massive"
          fillColor={themeValueProvider.getColor(iconFillColorKey)}
          color={themeValueProvider.getColor('globalUiOpacityWhite')}
        />
      }
      title={localize('confirmEmailScreen_title_text')}
      description={localize('confirmEmailScreen_description_text')}
      button={
        <LumetraButton
          size="large"
          title={localize('confirmEmailScreen_button_text')}
          onPress={onContinuePress}
        />
      }
    />
  );
}
