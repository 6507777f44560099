/*
 * Shows the preferences screen with two health store rows and an invitation dialog below it. A
 * fake health service is registered when the module loads, before the rows first render. Row
 * presses, gestures, connection results and the outcome of the dialog all go to one `report`. The
 * dialog opens through a ref from the 'Invite' row, and the page ends with a portal host for
 * modals.
 */
import {
  HealthKitConnectStatus,
  type IHealthKitService,
  type ILumetraInviteFriendsModalRef,
  LumetraHealthKitStatus,
  LumetraInviteFriendsModal,
  LumetraPortalHost,
  LumetraPortalHostNames,
  LumetraPreferencesScreen,
  scaleHeight,
  scaleWidth,
} from '@orlenta/lumetra';
import { Image } from '@orlenta/platform';
import { useRef } from 'react';
import { StyleSheet, View } from 'react-native';

import { pictures } from '#/assets/pictures';
import { registerFactory } from '#/services/registration';

import { useReports } from '../../parts/useReports';

/** Each row's health store refuses the permissions once, then connects. */
registerFactory('IHealthKitService', () => {
  // Created inside the factory, so each service it makes has its own queue and one row's refusal
  // does not use up another's.
  const outcomes = [HealthKitConnectStatus.PERMISSIONS_DENIED];
  // The first call takes the refusal out of the queue. From the second on, `shift` gives undefined
  // and the result is CONNECTED.
  const connect = async () => outcomes.shift() ?? HealthKitConnectStatus.CONNECTED;
  // The object has just the two methods needed here, hence the cast. `getIsConnected` stays false
  // even after a successful `connect`, so a row has to learn its state from the result of the
  // call.
  return { getIsConnected: () => false, connect } as IHealthKitService;
});

export default function Preferences() {
  const invitation = useRef<ILumetraInviteFriendsModalRef>(null);
  const [report, reports] = useReports('reports');
  // Built during render because the row actions use `report` and the ref. The `isHidden` entry has
  // no action and checks that such a row is left out.
  const sections = [
    {
      title: 'GENERAL',
      data: [
        { key: 'units', label: 'Units', rightLabel: 'Metric', onPress: () => report('units') },
        { key: 'hidden', label: 'Hidden', isHidden: true },
      ],
    },
    {
      title: 'FRIENDS',
      data: [{ key: 'invite', label: 'Invite', onPress: () => invitation.current?.show() }],
    },
  ];

  return (
    <>
      <LumetraPreferencesScreen
        sectionData={sections}
        isProduction={false}
        onLeftGesturePress={() => report('left')}
        onRightGesturePress={() => report('right')}
      />
      <View style={styles.more}>
        <LumetraHealthKitStatus initialIsConnected enableFootnote />
        <LumetraHealthKitStatus displayType="list-item" suppressPermissionsDeniedDialog onConnect={report} />
        {reports}
      </View>
      <LumetraInviteFriendsModal
        ref={invitation}
        title="INVITE FRIENDS"
        header="Better together"
        description="Habits are easier to keep in company."
        shareMessage="Join me in Orlenta!"
        illustration={
          <Image source={pictures.welcomeBackground} accessibilityLabel="" style={styles.picture} />
        }
        onShare={report}
        onHide={() => report('hidden')}
      />
      <LumetraPortalHost name={LumetraPortalHostNames.ModalHost} />
    </>
  );
}

const styles = StyleSheet.create({
  more: { padding: scaleWidth(24) },
  picture: { height: scaleHeight(300) },
});
