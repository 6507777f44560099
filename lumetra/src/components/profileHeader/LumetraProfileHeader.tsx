import type { ReactNode } from 'react';
import { type ColorValue, StyleSheet, View, type ViewStyle } from 'react-native';

import { IcCircularSettings } from '../../icons';
import { type LumetraAlignment, type LumetraMargin, LumetraPressable } from '../../primitives';
import { scaleWidth } from '../../scaling';
import { useControlName } from '../controlName';
import { RegisteredUserProfileDescription, UnregisteredUserProfileDescription } from './greetings';
import { ProfilePicture } from './ProfilePicture';
import { VeloraAccountBanner } from './VeloraAccountBanner';

export interface LumetraProfileHeaderProps {
  /** A user who is not registered sees the account banner. */
  isRegistered: boolean;
  userInfo?: { name?: string | null; imageUrl?: string | null };
  /** Drawn in the circle when there is no photo. */
  avatarComponent?: ReactNode;
  /** Replaces the default account banner. */
  customAccountBanner?: ReactNode;
  /** Of the default account banner, as are the next five. */
  backgroundColor?: ColorValue;
  tapBackgroundColor?: ColorValue;
  accountBannerMargin?: LumetraMargin;
  vLogoHeight?: number;
  vLogoWidth?: number;
  onAccountBannerPress?: () => void;
  /** These four place the picture. */
  profilePictureMargin?: LumetraMargin;
  profilePictureAlignment?: LumetraAlignment;
  profilePictureAlignSelf?: ViewStyle['alignSelf'];
  profilePicturePosition?: ViewStyle['position'];
  /** Hides the settings button. */
  isSettingsButtonDisabled?: boolean;
  /** Replaces the settings icon. */
  settingsButtonIconComponent?: ReactNode;
  onSettingsButtonPress?: () => void;
}

/** The user's picture and greeting, with the account banner and the settings button. */
export function LumetraProfileHeader({ isRegistered, userInfo, ...props }: LumetraProfileHeaderProps) {
  const nameOf = useControlName();
  const Description = isRegistered ? RegisteredUserProfileDescription : UnregisteredUserProfileDescription;
  return (
    <View>
      {!isRegistered &&
        (props.customAccountBanner ?? (
          <VeloraAccountBanner
            backgroundColor={props.backgroundColor}
            tapBackgroundColor={props.tapBackgroundColor}
            margin={props.accountBannerMargin}
            width={props.vLogoWidth}
            height={props.vLogoHeight}
            onPress={props.onAccountBannerPress}
          />
        ))}
      <View style={styles.row}>
        <ProfilePicture
          imageUrl={userInfo?.imageUrl}
          avatarComponent={props.avatarComponent}
          margin={props.profilePictureMargin}
          alignment={props.profilePictureAlignment}
          alignSelf={props.profilePictureAlignSelf}
          position={props.profilePicturePosition}
        />
        <Description username={userInfo?.name} />
        {!props.isSettingsButtonDisabled && (
          <LumetraPressable
            accessibilityLabel={nameOf('settings')}
            hitSlop={scaleWidth(8)}
            onPress={props.onSettingsButtonPress}
          >
            {props.settingsButtonIconComponent ?? <IcCircularSettings size="large" />}
          </LumetraPressable>
        )}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({ row: { flexDirection: 'row', alignItems: 'center' } });
