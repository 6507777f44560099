import { StyleSheet, View } from 'react-native';

import { IcCircularClose } from '../../../icons';
import { LumetraTouchable } from '../../../primitives';
import { scaleHeight, scaleWidth } from '../../../scaling';
import { useControlName } from '../../controlName';
import { VerticalGradient } from '../../gradientFill/VerticalGradient';
import { StoryProgressBar, type StoryProgressBarProps } from './StoryProgressBar';

/** Keeps the white bar and icon readable on any image. */
const SHADE = [
  [0, 'rgba(0, 0, 0, 0.4)'],
  [0.5, 'rgba(0, 0, 0, 0.14)'],
  [1, 'rgba(0, 0, 0, 0)'],
] as const;

export interface StoryHeaderProps extends StoryProgressBarProps {
  /** Without it there is no close button. */
  onClosePress?: () => void;
}

/** Lies across the top of a story: the progress bar and the close button. */
export function StoryHeader({ onClosePress, ...bar }: StoryHeaderProps) {
  const nameOf = useControlName();
  return (
    <View style={styles.header}>
      <VerticalGradient stops={SHADE} />
      <View style={styles.content}>
        <StoryProgressBar {...bar} />
        {onClosePress && (
          <LumetraTouchable
            aria-label={nameOf('close')}
            hitSlop={12}
            onPress={onClosePress}
            style={styles.close}
          >
            <IcCircularClose size="large" />
          </LumetraTouchable>
        )}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  header: { position: 'absolute', top: 0, start: 0, end: 0, pointerEvents: 'box-none' },
  content: {
    paddingVertical: scaleHeight(12.5),
    paddingHorizontal: scaleWidth(24),
    pointerEvents: 'box-none',
  },
  close: { alignSelf: 'flex-end', marginTop: scaleHeight(12) },
});
