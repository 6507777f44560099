import { openShareSheet, type ShareOutcome } from '@orlenta/platform';
import { useImperativeHandle, useRef, type ReactNode, type Ref } from 'react';
import { StyleSheet, View } from 'react-native';

import { LumetraPubSub } from '../../bus/LumetraPubSub';
import { FriendInvitedPubSubData } from '../../bus/messages';
import { LumetraButton } from '../../components/button';
import { LumetraContainer } from '../../components/container';
import { useControlName } from '../../components/controlName';
import { LumetraModal, type LumetraModalRef } from '../../components/modal';
import { ModalTitle } from '../../components/modal/ModalTitle';
import { LumetraErrorNames } from '../../constants/LumetraErrorNames';
import { useService } from '../../container/LumetraDependencyContainer';
import { IcCircularClose } from '../../icons';
import { LumetraPressable, LumetraText } from '../../primitives';
import { useLocalization, useLumetraTheme } from '../../provider';
import { scaleHeight, scaleWidth } from '../../scaling';
import { LumetraSectionTitle } from '../parts/texts';

export type ILumetraInviteFriendsModalRef = LumetraModalRef;

export interface LumetraInviteFriendsModalProps {
  ref?: Ref<ILumetraInviteFriendsModalRef>;
  /** The small line over the header. */
  title: string;
  header: string;
  description: string;
  /** The message that is shared. */
  shareMessage: string;
  illustration: ReactNode;
  /** Also called when the share sheet was dismissed. */
  onShare: (result: ShareOutcome) => void;
  onShow?: () => void;
  /** Called whatever closed the modal. */
  onHide?: () => void;
}

export function LumetraInviteFriendsModal({ ref, ...props }: LumetraInviteFriendsModalProps) {
  const crashlytics = useService('ICrashlyticsService');
  const { localize } = useLocalization();
  const { themeValueProvider } = useLumetraTheme();
  const nameOf = useControlName();
  const modal = useRef<LumetraModalRef>(null);
  const isSharing = useRef(false);
  const color = themeValueProvider.getColor('globalUiCoolGray800');

  const hide = () => modal.current?.hide();
  useImperativeHandle(ref, () => modal.current!);

  const invite = async () => {
    if (isSharing.current) return;
    isSharing.current = true;
    await openShareSheet({ message: props.shareMessage })
      .then(props.onShare)
      .catch((error) => crashlytics.recordError(error, LumetraErrorNames.ProfileScreenInviteFriendsOnShare));
    isSharing.current = false;
    LumetraPubSub.publish(new FriendInvitedPubSubData());
    hide();
  };

  return (
    <LumetraModal ref={modal} onModalWillShow={props.onShow} onModalWillHide={props.onHide}>
      <LumetraContainer backgroundColor="inviteFriendsModalBackgroundColor">
        {props.illustration}
        <LumetraPressable accessibilityLabel={nameOf('close')} onPress={hide} style={styles.close}>
          <IcCircularClose size="large" />
        </LumetraPressable>
        <View style={styles.body}>
          <LumetraSectionTitle>{props.title}</LumetraSectionTitle>
          <ModalTitle>
            <LumetraText variant="headline2" color={color} margin={{ top: scaleHeight(8) }}>
              {props.header}
            </LumetraText>
          </ModalTitle>
          <LumetraText variant="body1Regular" color={color} margin={{ top: scaleHeight(12) }}>
            {props.description}
          </LumetraText>
          <LumetraButton
            size="large"
            title={localize('inviteFriendsDialogBox_inviteButton_text')}
            onPress={invite}
            margin={{ top: scaleHeight(24) }}
          />
          <LumetraButton
            size="large"
            variant="text-only"
            title={localize('inviteFriendsDialogBox_cancelButton_text_UC')}
            color={color}
            onPress={hide}
            margin={{ top: scaleHeight(8) }}
          />
        </View>
      </LumetraContainer>
    </LumetraModal>
  );
}

const styles = StyleSheet.create({
  close: { position: 'absolute', top: scaleWidth(16), end: scaleWidth(16) },
  body: { padding: scaleWidth(24) },
});
