import {
  IcArrowRight,
  IcLogout,
  IcPlus,
  LumetraDivider,
  type LumetraIcon,
  LumetraListItem,
  type LumetraListItemProps,
  LumetraSectionTitle,
  LumetraStatusBar,
  LumetraText,
  scaleHeight,
  scaleWidth,
  useLocalization,
  useScreenBottomDistance,
  versionText,
} from '@orlenta/lumetra';
import { Fragment, useEffect } from 'react';
import { ScrollView, StyleSheet } from 'react-native';

import { QueryView } from '#/components/QueryStates';
import { AppConfig } from '#/config/AppConfig';
import { Screens } from '#/constants/AppConstantsIndex';
import { Events } from '#/constants/events';
import { useAccount, useQelNavigation, useTypedLumetraTheme } from '#/hooks';
import { logEvent } from '#/services/events/logEvent';

import { useProfileScreen } from '../ProfileScreen/useProfileScreen';

function Row({ icon, ...props }: LumetraListItemProps & { icon: LumetraIcon }) {
  const { themeValueProvider } = useTypedLumetraTheme();
  return (
    <LumetraListItem
      LeftIcon={icon}
      leftIconSize="medium"
      leftIconColor={themeValueProvider.getColor('globalUiCoolGray300')}
      RightIcon={IcArrowRight}
      {...props}
    />
  );
}

export default function SettingsScreen() {
  const navigation = useQelNavigation();
  const { localize } = useLocalization();
  const { themeValueProvider } = useTypedLumetraTheme();
  const paddingBottom = useScreenBottomDistance();
  const { userInfo, sectionData, onLogoutPress, isLoggingOut } = useProfileScreen();
  const account = useAccount();
  useEffect(() => logEvent(Events.SETTINGS_DISPLAYED), []);

  return (
    <ScrollView showsVerticalScrollIndicator={false} contentContainerStyle={[styles.list, { paddingBottom }]}>
      <LumetraStatusBar />
      {sectionData.map(({ title, data }) => (
        <Fragment key={title}>
          <LumetraSectionTitle margin={{ top: scaleHeight(24), bottom: scaleHeight(8) }}>
            {title}
          </LumetraSectionTitle>
          {data.map(({ key, label, iconLeft, onPress }, index) => (
            <Fragment key={key}>
              {index > 0 && <LumetraDivider />}
              <Row icon={iconLeft} label={label} onPress={onPress} />
            </Fragment>
          ))}
        </Fragment>
      ))}
      {userInfo.isRegistered === undefined && (
        <QueryView isMinor query={account} skeleton={null}>
          {() => null}
        </QueryView>
      )}
      {userInfo.isRegistered === true && (
        <Row
          icon={IcLogout}
          label={localize('settingsScreen_sign_out_action_text')}
          disabled={isLoggingOut}
          onPress={onLogoutPress}
          margin={{ top: scaleHeight(24) }}
        />
      )}
      {userInfo.isRegistered === false && (
        <Row
          icon={IcPlus}
          label={localize('settingsScreen_createAccount_action_text')}
          onPress={() => navigation.navigate(Screens.AUTH, { returnScreen: Screens.PROFILE })}
          margin={{ top: scaleHeight(24) }}
        />
      )}
      <LumetraText
        variant="footnote1Regular"
        color={themeValueProvider.getColor('globalUiCoolGray400')}
        alignSelf="center"
      >
        {versionText(AppConfig.isProduction)}
      </LumetraText>
    </ScrollView>
  );
}

const styles = StyleSheet.create({ list: { paddingHorizontal: scaleWidth(24) } });
