import { IcCircularEdit, LumetraEmojiIcon, LumetraEmojis, scaleWidth } from '@orlenta/lumetra';
import { Image } from '@orlenta/platform';
import { type Ref, useImperativeHandle, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated from 'react-native-reanimated';
import { Circle, Svg } from 'react-native-svg';

import { useTypedLumetraTheme } from '#/hooks';
import { useSpinStyle } from '#/hooks/useSpinStyle';
import { useAuthenticationStore } from '#/stores';

export interface ProfilePictureRef {
  startLoadingAnimation(): void;
  stopLoadingAnimation(): void;
}

export const PICTURE_SIZE = 72;
const SPINNER_SIZE = 92;

/** An arc that circles the picture. */
function Spinner() {
  const { themeValueProvider } = useTypedLumetraTheme();
  const rotation = useSpinStyle();

  return (
    <Animated.View testID="ProfileEditProfilePicture.AnimatedImage" style={[styles.spinner, rotation]}>
      <Svg width={SPINNER_SIZE} height={SPINNER_SIZE} fill="none">
        <Circle
          cx={SPINNER_SIZE / 2}
          cy={SPINNER_SIZE / 2}
          r={41}
          stroke={themeValueProvider.getColor('habitGreen100')}
          strokeWidth={3}
          strokeLinecap="round"
          strokeDasharray={[90, 168]}
        />
      </Svg>
    </Animated.View>
  );
}

export function ProfileEditProfilePicture({ ref }: { ref?: Ref<ProfilePictureRef> }) {
  const { themeValueProvider } = useTypedLumetraTheme();
  const imageUrl = useAuthenticationStore((state) => state.userInfo?.imageUrl);
  const [isLoading, setIsLoading] = useState(false);
  useImperativeHandle(ref, () => ({
    startLoadingAnimation: () => setIsLoading(true),
    stopLoadingAnimation: () => setIsLoading(false),
  }));
  const gray = themeValueProvider.getColor('globalUiCoolGray400');
  const white = themeValueProvider.getColor('globalUiOpacityWhite');

  return (
    <View>
      <View style={[styles.circle, { backgroundColor: themeValueProvider.getColor('globalUiCoolGray25') }]}>
        {imageUrl ? (
          <Image source={{ uri: imageUrl }} accessibilityLabel="" style={StyleSheet.absoluteFill} />
        ) : (
          <LumetraEmojiIcon emoji={LumetraEmojis.peopleAndActivityWoman} size="large" />
        )}
      </View>
      {isLoading && <Spinner />}
      {!(imageUrl && isLoading) && (
        <View style={[styles.badge, { backgroundColor: gray, borderColor: white }]}>
          <IcCircularEdit fillColor={gray} color={white} />
        </View>
      )}
    </View>
  );
}

const SPINNER_OFFSET = (PICTURE_SIZE - SPINNER_SIZE) / 2;

const styles = StyleSheet.create({
  circle: {
    width: PICTURE_SIZE,
    height: PICTURE_SIZE,
    borderRadius: PICTURE_SIZE / 2,
    overflow: 'hidden',
    alignItems: 'center',
    justifyContent: 'center',
  },
  spinner: { position: 'absolute', top: SPINNER_OFFSET, start: SPINNER_OFFSET },
  badge: {
    position: 'absolute',
    bottom: -2,
    end: -scaleWidth(8),
    borderWidth: 2,
    borderRadius: PICTURE_SIZE,
  },
});
