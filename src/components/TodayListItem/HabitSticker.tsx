import { scaleWidth } from '@orlenta/lumetra';
import { Image } from '@orlenta/platform';
import { StyleSheet } from 'react-native';
import Animated, { BounceIn, LayoutAnimationConfig, PinwheelOut } from 'react-native-reanimated';

import { useStickerName } from '#/hooks';
import { getStickerComponentById } from '#/services/habits/records';

/** Animates in and out, except when its card mounts or unmounts. */
export function HabitSticker({ sticker }: { sticker: string | null }) {
  const nameOf = useStickerName();
  const picture = getStickerComponentById(sticker);
  return (
    <LayoutAnimationConfig skipEntering skipExiting>
      {picture && (
        <Animated.View key={sticker} entering={BounceIn} exiting={PinwheelOut}>
          <Image
            accessibilityLabel={nameOf(sticker!)}
            source={picture as number}
            contentFit="contain"
            style={styles.sticker}
          />
        </Animated.View>
      )}
    </LayoutAnimationConfig>
  );
}

const styles = StyleSheet.create({ sticker: { width: scaleWidth(48), height: scaleWidth(48) } });
