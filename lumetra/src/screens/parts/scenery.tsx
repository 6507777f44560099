import { Image, type ImageProps } from '@orlenta/platform';
import { useState, type ReactNode } from 'react';
import { StyleSheet, View, type ViewProps } from 'react-native';

import { scaleHeight, scaleWidth } from '../../scaling';

type Picture = ImageProps['source'];

/** The pictures around a form or a notice. */
export interface Scenery {
  /** Somebody who keeps the user company. */
  figure?: Picture;
  /** A landscape along the lower edge of the screen, 375 by 200 units. */
  ground?: Picture;
}

/** In less free height, the landscape's trees would stand behind buttons and texts. */
const MIN_FREE_HEIGHT = scaleWidth(64);

/** Measures the free room between a screen's content and its lower buttons: `onLayout` belongs to the view that fills it. */
export function useSceneryRoom() {
  const [height, setHeight] = useState(0);
  const onLayout: ViewProps['onLayout'] = ({ nativeEvent }) => setHeight(nativeEvent.layout.height);
  return { hasRoom: height >= MIN_FREE_HEIGHT, onLayout };
}

/** Lies behind its later siblings. In a low parent, its upper part shows and the empty meadow is cut off. */
export const LumetraGround = ({ picture }: { picture?: Picture }) =>
  !!picture && (
    <View pointerEvents="none" style={styles.groundPlace}>
      <Image source={picture} accessibilityLabel="" contentFit="cover" style={styles.ground} />
    </View>
  );

interface StandingFigureProps extends ReturnType<typeof useSceneryRoom> {
  picture?: Picture;
}

/** Fills the free room of a column with a square figure that stands at its lower edge, and shrinks with the room. */
export const LumetraStandingFigure = ({ picture, hasRoom, onLayout }: StandingFigureProps) => (
  <View pointerEvents="none" onLayout={onLayout} style={styles.room}>
    {!!picture && hasRoom && (
      <Image
        source={picture}
        accessibilityLabel=""
        contentFit="contain"
        contentPosition="bottom"
        style={styles.standing}
      />
    )}
  </View>
);

/** The texts above a form, beside a figure of 132 by 108 units that looks over the first field. */
export const FormHeader = ({ figure, children }: { figure?: Picture; children: ReactNode }) => (
  <View style={styles.header}>
    <View style={styles.texts}>{children}</View>
    {!!figure && <Image source={figure} accessibilityLabel="" style={styles.leaning} />}
  </View>
);

const styles = StyleSheet.create({
  groundPlace: { ...StyleSheet.absoluteFill, overflow: 'hidden' },
  ground: { width: '100%', aspectRatio: 375 / 200, marginTop: 'auto' },
  room: { flexGrow: 1, flexShrink: 1, flexBasis: 0, alignItems: 'center', justifyContent: 'flex-end' },
  standing: { width: scaleWidth(200), flexBasis: scaleWidth(200), flexShrink: 1 },
  header: { flexDirection: 'row', alignItems: 'flex-end', gap: scaleWidth(8) },
  texts: { flex: 1, paddingBottom: scaleHeight(24) },
  leaning: { width: scaleWidth(121), height: scaleWidth(99), marginEnd: -scaleWidth(4) },
});
