import {
  IcContact,
  IcLanguage,
  IcNotification,
  IcPaper,
  IcProfile,
  IcRateApp,
  IcSparks,
  type LocalizationKey,
  type LumetraIcon,
  useLocalization,
} from '@orlenta/lumetra';

import { CAN_RATE, rateUsModalRef } from '#/components/RateUsModal';
import { Screens } from '#/constants/AppConstantsIndex';
import { useFailureMessage } from '#/hooks';
import { navigate } from '#/navigation/NavigationFunctions';
import { resolveService } from '#/services/serviceLocator';

/** The rows of the settings, under their headings. */
export function useSettingsSections() {
  const { localize } = useLocalization();
  const showFailure = useFailureMessage();

  const row = (key: string, label: LocalizationKey, iconLeft: LumetraIcon, onPress: () => void) => ({
    key,
    label: localize(label),
    iconLeft,
    onPress,
  });
  const writeToSupport = async () => {
    if (!(await resolveService('ICustomerSupportService').openSupportMail())) showFailure();
  };

  return [
    {
      title: localize('settingsScreen_accountSection_title_text_UC'),
      data: [
        row('profile_edit', 'settingsScreen_accountSection_profile_text', IcProfile, () =>
          navigate(Screens.PROFILE_EDIT),
        ),
      ],
    },
    {
      title: localize('settingsScreen_appSection_title_text_UC'),
      data: [
        row('notifications', 'settingsScreen_appSection_notifications_text', IcNotification, () =>
          navigate(Screens.NOTIFICATION),
        ),
        row('language', 'settingsScreen_appSection_language_text', IcLanguage, () =>
          navigate(Screens.LANGUAGE),
        ),
        row('motivation', 'settingsScreen_appSection_motivations_text', IcSparks, () =>
          navigate(Screens.MOTIVATION_PREFERENCES_SCREEN),
        ),
      ],
    },
    {
      title: localize('settingsScreen_otherSection_title_text_UC'),
      data: [
        row('support', 'settingsScreen_otherSection_support_text', IcContact, () => void writeToSupport()),
        ...(CAN_RATE
          ? [
              row('rate', 'settingsScreen_otherSection_rate_text', IcRateApp, () =>
                rateUsModalRef.current?.show(),
              ),
            ]
          : []),
        row('termsofuse', 'settingsScreen_otherSection_tc_text', IcPaper, () =>
          navigate(Screens.TERMS_WEB_VIEW),
        ),
        row('privacy', 'settingsScreen_otherSection_pp_text', IcPaper, () =>
          navigate(Screens.PRIVACY_WEB_VIEW),
        ),
      ],
    },
  ];
}
