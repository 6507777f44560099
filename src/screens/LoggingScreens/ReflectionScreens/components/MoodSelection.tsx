import {
  arrowKeys,
  choiceControl,
  IcCheckBold,
  LumetraText,
  scaleWidth,
  useLocalization,
} from '@orlenta/lumetra';
import { Pressable, StyleSheet, View } from 'react-native';
import Animated, { BounceIn, useAnimatedStyle, useDerivedValue, withTiming } from 'react-native-reanimated';

import { MoodImage, moodNameTextKey, useMoodColors } from '#/components/MoodSummaryCard';
import { Skeleton, SkeletonBlock } from '#/components/QueryStates';
import { IS_RTL } from '#/constants/AppConstantsIndex';
import { useTypedLumetraTheme } from '#/hooks';
import { MoodType } from '#/services/journal/reflection';

const MOODS = Object.values(MoodType).filter((mood) => typeof mood === 'number');
const TILT_DEGREES = IS_RTL ? 5 : -5;
const FACE = scaleWidth(80);
const CHANGE_MS = 300;
const BADGE_DELAY_MS = 100;

interface MoodSelectionProps {
  /** Names the group for screen readers. */
  name: string;
  selectedMood?: MoodType;
  disabled: boolean;
  onSelect: (mood: MoodType) => void;
}

export const MoodSelection = ({ name, selectedMood, disabled, onSelect }: MoodSelectionProps) => (
  <View role="radiogroup" aria-label={name} {...arrowKeys({ isChoosing: false })} style={styles.moods}>
    {MOODS.map((mood) => (
      <MoodSelectionItem
        key={mood}
        type={mood}
        selected={mood === selectedMood}
        disabled={disabled}
        onPress={() => onSelect(mood)}
      />
    ))}
  </View>
);

export const MoodSkeleton = () => (
  <Skeleton style={styles.moods}>
    {MOODS.map((mood) => (
      <View key={mood} style={styles.card}>
        <SkeletonBlock width={FACE} height={FACE} borderRadius={FACE / 2} />
        <SkeletonBlock width={FACE} height={scaleWidth(20)} />
      </View>
    ))}
  </Skeleton>
);

interface MoodSelectionItemProps {
  type: MoodType;
  selected: boolean;
  disabled: boolean;
  onPress: () => void;
}

function MoodSelectionItem({ type, selected, disabled, onPress }: MoodSelectionItemProps) {
  const white = useTypedLumetraTheme().themeValueProvider.getColor('globalUiOpacityWhite');
  const { accent } = useMoodColors(type);
  const name = useLocalization().localize(moodNameTextKey[type]);
  const Face = MoodImage[type];
  const selection = useDerivedValue(() => withTiming(selected ? 1 : 0, { duration: CHANGE_MS }));
  const tiltStyle = useAnimatedStyle(() => ({
    opacity: 1 - 0.2 * selection.get(),
    transform: [{ rotate: `${selection.get() * TILT_DEGREES}deg` }],
  }));

  return (
    <Pressable
      {...choiceControl({ role: 'radio', isChosen: selected, isDisabled: disabled, onPress })}
      aria-label={name}
    >
      <Animated.View style={[styles.card, selected && { backgroundColor: white }, tiltStyle]}>
        <Face />
        <LumetraText
          variant="body1SemiBold"
          alignSelf="stretch"
          textAlign="center"
          numberOfLines={1}
          adjustsFontSizeToFit
        >
          {name}
        </LumetraText>
      </Animated.View>
      {selected && (
        <Animated.View
          entering={BounceIn.delay(BADGE_DELAY_MS)}
          style={[styles.badge, { backgroundColor: accent }]}
        >
          <IcCheckBold size="small" color={white} />
        </Animated.View>
      )}
    </Pressable>
  );
}

const styles = StyleSheet.create({
  moods: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'center', rowGap: scaleWidth(8) },
  card: {
    width: scaleWidth(116),
    alignItems: 'center',
    gap: scaleWidth(4),
    paddingVertical: scaleWidth(12),
    paddingHorizontal: scaleWidth(4),
    borderRadius: scaleWidth(20),
  },
  badge: {
    position: 'absolute',
    top: -scaleWidth(10),
    end: 0,
    padding: scaleWidth(6),
    borderRadius: scaleWidth(14),
  },
});
