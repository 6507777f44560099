/*
 * Draws a speech bubble, its pointer and a logo as one pressable row, with a separate close button
 * laid over the bubble's end. The sizes of logo and pointer serve both the row and the button's
 * offset, which keeps the button inside the bubble whatever the bubble's width. The badge keeps no
 * state: `isVisible` decides whether it is drawn, and presses are only reported to the caller.
 */
import { isRightToLeft } from '@orlenta/platform';
import { Image, type ImageProps } from '@orlenta/platform';
import { type ColorValue, StyleSheet, View } from 'react-native';
import { Path, Svg } from 'react-native-svg';

import { IcClose } from '../../../icons';
import {
  type LumetraLayoutProps,
  LumetraStyleFormatter,
  LumetraText,
  LumetraTouchable,
} from '../../../primitives';
import { useLumetraTheme } from '../../../provider';
import { scaleHeight, scaleWidth } from '../../../scaling';
import { useControlName } from '../../controlName';
import { VeloraLogo } from './VeloraLogo';

export interface LumetraNpsBadgeProps extends Pick<LumetraLayoutProps, 'margin' | 'position' | 'alignment'> {
  /**
   * Left out, it counts as false and nothing is drawn.
   */
  isVisible?: boolean;
  /** The Velora logo by default. */
  logo?: ImageProps['source'];
  description: string;
  /** The theme's "globalUiCoolGray800" by default. */
  descriptionColor?: ColorValue;
  /** Without it only the close button reacts. */
  onPress?: () => void;
  /**
   * The badge does not hide itself; the caller has to set `isVisible` to false.
   */
  onClosePress: () => void;
}

const LOGO_SIZE = scaleWidth(48);
const POINTER_WIDTH = scaleWidth(8);
const POINTER_GAP = scaleWidth(6.5);
const PRESSED_OPACITY = 0.8;

/** A speech bubble beside a logo that invites the user to a survey. */
export function LumetraNpsBadge(props: LumetraNpsBadgeProps) {
  const { logo, onPress, margin, position, alignment } = props;
  const { themeValueProvider } = useLumetraTheme();
  const nameOf = useControlName();
  // This return must stay below the hooks, because React needs the same hooks in the same order on
  // each render, visible or not.
  if (!props.isVisible) return null;

  // Bubble and pointer share this white, so that they look like one shape.
  const white = themeValueProvider.getColor('white');
  // Black colours the bubble's shadow and, at an opacity of 0.12, the pointer's back path, which
  // shows a little beyond the white one.
  const black = themeValueProvider.getColor('black');
  const shadow = {
    shadowColor: black,
    shadowOffset: { width: 0, height: 2 },
    shadowOpacity: 0.16,
    shadowRadius: 8,
    elevation: 1,
  };

  // The close button lies over the badge instead of inside it, so that screen readers reach both.
  return (
    <View
      style={[
        styles.badge,
        LumetraStyleFormatter.format({ margin, position, alignment, alignSelf: 'center' }),
      ]}
    >
      <LumetraTouchable opacity={PRESSED_OPACITY} disabled={!onPress} onPress={onPress} style={styles.row}>
        <View style={[styles.bubble, shadow, { backgroundColor: white }]}>
          <LumetraText
            variant="body3Regular"
            color={props.descriptionColor ?? themeValueProvider.getColor('globalUiCoolGray800')}
            alignSelf="center"
            textAlign="center"
          >
            {props.description}
          </LumetraText>
        </View>
        <View aria-hidden style={styles.pointer}>
          <Svg width={POINTER_WIDTH} height={2 * POINTER_WIDTH} viewBox="0 0 8 16">
            <Path d="m.5 2 7 5.6a1 1 0 0 1 0 1.6l-7 6Z" fill={black} opacity={0.12} />
            <Path d="m0 1 7 6.2a1 1 0 0 1 0 1.6L0 14.5Z" fill={white} />
          </Svg>
        </View>
        {logo ? (
          <Image source={logo} accessibilityLabel="" contentFit="contain" style={styles.logo} />
        ) : (
          <VeloraLogo size={LOGO_SIZE} />
        )}
      </LumetraTouchable>
      <LumetraTouchable
        opacity={PRESSED_OPACITY}
        accessibilityLabel={nameOf('close')}
        hitSlop={scaleWidth(8)}
        onPress={props.onClosePress}
        style={styles.close}
      >
        <IcClose size="small" color={themeValueProvider.getColor('globalUiCoolGray400')} />
      </LumetraTouchable>
    </View>
  );
}

/**
 * The close button's offset adds up logo, gap, pointer and an inset: before scaling, 48 + 6.5 + 8
 * + 8 = 70.5 from the badge's end. The bubble's end padding of 32 keeps the text clear of the
 * button. The pointer's negative margin lets it overlap the bubble by 0.5, so no seam shows, and
 * it is mirrored for right-to-left because a row's direction does not flip a drawing.
 */
const styles = StyleSheet.create({
  badge: { justifyContent: 'center' },
  row: { flexDirection: 'row', alignItems: 'center' },
  bubble: {
    minWidth: scaleWidth(201),
    maxWidth: scaleWidth(280),
    paddingVertical: scaleHeight(10),
    paddingStart: scaleWidth(10),
    paddingEnd: scaleWidth(32),
    borderRadius: scaleWidth(6),
  },
  pointer: {
    marginStart: scaleWidth(-0.5),
    marginEnd: POINTER_GAP,
    transform: [{ scaleX: isRightToLeft ? -1 : 1 }],
  },
  logo: { width: LOGO_SIZE, height: LOGO_SIZE },
  close: { position: 'absolute', end: LOGO_SIZE + POINTER_GAP + POINTER_WIDTH + scaleWidth(8) },
});
