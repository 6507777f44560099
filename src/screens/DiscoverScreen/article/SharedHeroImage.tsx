import { LumetraPortal, LumetraPortalHostNames } from '@orlenta/lumetra';
import { useCardAnimation } from '@react-navigation/stack';
import { useRef, useState } from 'react';
import { Animated, type LayoutRectangle, StyleSheet, View } from 'react-native';
import { useReducedMotion } from 'react-native-reanimated';

import { CARD_RADIUS } from '../components/PictureCard';
import { ARTICLE_DETAIL_HERO_IMAGE_SIZE as SIZE, HeroImage } from './HeroImage';
import { findSharedElement } from './sharedElements';

/** From here on the screen is so near its place that its own picture takes over. */
const HAND_OVER = 0.99;

/**
 * The hero's picture, with a copy above both screens that travels from the pressed card to the hero and back.
 * It follows the navigator's own transition, which is a value of React Native's `Animated`.
 */
export function SharedHeroImage({ id, imageUrl }: { id: string; imageUrl?: string | null }) {
  const { progress } = useCardAnimation().current;
  const isMotionReduced = useReducedMotion();
  const layer = useRef<View>(null);
  const [card, setCard] = useState<LayoutRectangle>();

  const measureCard = () =>
    layer.current?.measureInWindow((layerX, layerY) =>
      findSharedElement(id)?.measureInWindow((x, y, width, height) => {
        if (width > 0) setCard((first) => first ?? { x: x - layerX, y: y - layerY, width, height });
      }),
    );
  const along = (inputRange: number[], outputRange: number[]) =>
    progress.interpolate({ inputRange, outputRange, extrapolate: 'clamp' });
  const travel = (from: number, to: number) => along([0, 1], [from, to]);

  const copyOf = ({ x, y, width, height }: LayoutRectangle) => {
    const [scaleX, scaleY] = [travel(width / SIZE, 1), travel(height / SIZE, 1)];
    const frame = {
      opacity: along([0, 0.02, HAND_OVER, 1], [0, 1, 1, 0]),
      borderRadius: travel((CARD_RADIUS * SIZE) / width, 0),
      transform: [
        { translateX: travel(x + (width - SIZE) / 2, 0) },
        { translateY: travel(y + (height - SIZE) / 2, 0) },
        { scaleX },
        { scaleY },
      ],
    };
    return (
      <Animated.View style={[styles.frame, frame]}>
        {/* Undoes the frame's squeeze, so that the picture is cropped as on the card. */}
        <Animated.View style={{ transform: [{ scaleX: Animated.divide(scaleY, scaleX) }] }}>
          <HeroImage imageUrl={imageUrl} />
        </Animated.View>
      </Animated.View>
    );
  };

  return (
    <Animated.View style={card && { opacity: along([HAND_OVER - 0.01, HAND_OVER], [0, 1]) }}>
      <HeroImage imageUrl={imageUrl} />
      {!isMotionReduced && (
        <LumetraPortal hostName={LumetraPortalHostNames.ModalHost}>
          <View ref={layer} aria-hidden collapsable={false} onLayout={measureCard} style={styles.layer}>
            {card && copyOf(card)}
          </View>
        </LumetraPortal>
      )}
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  layer: { ...StyleSheet.absoluteFill, pointerEvents: 'none' },
  frame: { width: SIZE, height: SIZE, overflow: 'hidden' },
});
