import { inNameOrder, LumetraButton, scaleHeight, useLocalization } from '@orlenta/lumetra';

import { Screens } from '#/constants/AppConstantsIndex';
import { useQelNavigation } from '#/hooks';
import { useAuthenticationStore, useUserStore } from '#/stores';

import { EditProfilePhoto, InfoHeader, InfoItem } from './components';

export function AccountInformationSection() {
  const navigation = useQelNavigation();
  const { localize, languageTag } = useLocalization();
  const user = useAuthenticationStore((state) => state.userInfo);
  const nickname = useUserStore((state) => state.userSummary?.nickname);

  return (
    <>
      <InfoHeader
        title={localize('editProfileScreen_accountSection_title_text')}
        onPress={() => navigation.navigate(Screens.ACCOUNT_INFORMATION)}
        margin={{ top: scaleHeight(24) }}
      />
      <EditProfilePhoto />
      <InfoItem
        title={localize('editProfileScreen_accountSection_name_text_UC')}
        subTitle={inNameOrder(languageTag, user?.name, user?.surname).filter(Boolean).join(' ')}
      />
      <InfoItem title={localize('editProfileScreen_accountSection_nickName_text_UC')} subTitle={nickname} />
      <InfoItem title={localize('editProfileScreen_accountSection_email_text_UC')} subTitle={user?.email} />
      {/* An account from a sign-in provider has neither an address nor a password. */}
      {!!user?.email && (
        <LumetraButton
          variant="secondary"
          size="large"
          title={localize('editProfileScreen_changePassButton_text')}
          onPress={() => navigation.navigate(Screens.CHANGE_PASSWORD_SCREEN)}
          margin={{ top: scaleHeight(24) }}
        />
      )}
    </>
  );
}
