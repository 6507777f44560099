import {
  IcCopy,
  LumetraGround,
  LumetraStandingFigure,
  LumetraStatusBar,
  LumetraText,
  LumetraTouchable,
  scaleHeight,
  scaleWidth,
  useLocalization,
  useSceneryRoom,
  useScreenBottomDistance,
} from '@orlenta/lumetra';
import { copyText } from '@orlenta/platform';
import { ScrollView, StyleSheet, View } from 'react-native';

import { pictures } from '#/assets/pictures';
import { DeveloperMenuArea } from '#/components/DeveloperMenuArea';
import { QueryView, SkeletonRows } from '#/components/QueryStates';
import { useAccount, useFailureMessage, useTypedLumetraTheme } from '#/hooks';
import { useService } from '#/services/serviceLocator';
import { useIsRegistered } from '#/services/user/membership';

import { AccountInformationSection } from './AccountInformationSection';
import { DeleteDialog, ResetDataDialog } from './components';

function UserId() {
  const { localize } = useLocalization();
  const { themeValueProvider } = useTypedLumetraTheme();
  const showFailure = useFailureMessage();
  const userId = useService('IdentityApiService').getCredentials()?.userId ?? '';
  return (
    <LumetraTouchable
      opacity={0.8}
      onPress={() => copyText(userId).catch(() => showFailure())}
      style={styles.userId}
    >
      <LumetraText variant="overlineRegular" color={themeValueProvider.getColor('globalUiCoolGray400')}>
        {localize('settingsScreen_userID_text')}
      </LumetraText>
      <View style={styles.userIdLine}>
        <LumetraText
          variant="footnote1Regular"
          color={themeValueProvider.getColor('globalUiCoolGray800')}
          alignSelf="center"
          flexShrink={1}
        >
          {userId}
        </LumetraText>
        <IcCopy color={themeValueProvider.getColor('globalUiCoolGray300')} />
      </View>
    </LumetraTouchable>
  );
}

export default function ProfileEditScreen() {
  const paddingBottom = useScreenBottomDistance();
  const room = useSceneryRoom();
  const isRegistered = useIsRegistered();
  const account = useAccount();

  return (
    <ScrollView
      keyboardShouldPersistTaps="handled"
      contentContainerStyle={[styles.content, { paddingBottom }]}
    >
      <LumetraStatusBar />
      {isRegistered === false ? (
        <UserId />
      ) : (
        <QueryView query={account} skeleton={<SkeletonRows count={4} />}>
          {() => <AccountInformationSection />}
        </QueryView>
      )}
      <LumetraStandingFigure picture={pictures.accountInformationBeaver} {...room} />
      {room.hasRoom && <LumetraGround picture={pictures.formGround} />}
      <View style={styles.bottom}>
        <DeveloperMenuArea />
        <ResetDataDialog />
        <DeleteDialog />
      </View>
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  content: { flexGrow: 1, paddingHorizontal: scaleWidth(24) },
  userId: { marginTop: scaleHeight(16), gap: scaleHeight(4) },
  userIdLine: { flexDirection: 'row', alignItems: 'center', gap: scaleWidth(6) },
  // The figure stands on the meadow, behind the invisible area.
  bottom: { marginTop: -scaleHeight(40) },
});
