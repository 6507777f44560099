import { useImperativeHandle, useReducer, type ReactNode, type Ref } from 'react';
import { StyleSheet, View, type ColorValue, type StyleProp, type ViewStyle } from 'react-native';
import {
  Gesture,
  GestureDetector,
  type GestureStateChangeEvent,
  type GestureUpdateEvent,
  type PanGestureHandlerEventPayload,
} from 'react-native-gesture-handler';
import { Path, Svg } from 'react-native-svg';

import { useLumetraTheme } from '../../provider';
import { SCREEN_WIDTH, scaleWidth } from '../../scaling';
import { drawStrokes, NO_STROKES } from './strokes';

type TouchEvent =
  GestureStateChangeEvent<PanGestureHandlerEventPayload> | GestureUpdateEvent<PanGestureHandlerEventPayload>;

export interface LumetraDrawCanvasRef {
  /** Clears the canvas. */
  reset: () => void;
}

export interface LumetraDrawCanvasProps {
  ref?: Ref<LumetraDrawCanvasRef>;
  /** The theme's "globalBrandVeloraBlue" by default. */
  signColor?: ColorValue;
  /** Width of the strokes. */
  thickness?: number;
  /** Ignores new strokes and keeps the drawn ones. */
  disabled?: boolean;
  /** Merged last onto the canvas, a square almost as wide as the screen. */
  containerStyle?: StyleProp<ViewStyle>;
  /** Drawn at the top of the canvas. */
  renderTitle?: () => ReactNode;
  /** Drawn at the bottom of the canvas. */
  renderFooter?: () => ReactNode;
  /** Called when a finger touches the canvas and for every movement after that. */
  onTouchMove?: (event: TouchEvent) => void;
  /** Called when the touch ends, also after a tap. */
  onTouchEnd?: () => void;
}

/** A pad to draw on with a finger, for a signature. */
export function LumetraDrawCanvas({
  ref,
  signColor,
  thickness = scaleWidth(2),
  disabled = false,
  containerStyle,
  renderTitle,
  renderFooter,
  onTouchMove,
  onTouchEnd,
}: LumetraDrawCanvasProps) {
  const { themeValueProvider } = useLumetraTheme();
  const [{ current, finished }, draw] = useReducer(drawStrokes, NO_STROKES);
  useImperativeHandle(ref, () => ({ reset: () => draw({ type: 'reset' }) }), []);

  const addPoint = (event: TouchEvent) => {
    onTouchMove?.(event);
    draw({ type: 'point', x: event.x, y: event.y });
  };
  const pen = Gesture.Pan()
    .enabled(!disabled)
    .minDistance(0)
    .runOnJS(true)
    .onBegin(addPoint)
    .onChange((event) => {
      // The first change event may repeat the point where the touch began.
      if (event.changeX || event.changeY) addPoint(event);
    })
    .onFinalize(() => {
      onTouchEnd?.();
      draw({ type: 'end' });
    });

  return (
    <GestureDetector gesture={pen}>
      <View style={[styles.canvas, containerStyle]}>
        {renderTitle?.()}
        <View style={styles.space} />
        {renderFooter?.()}
        <Svg aria-hidden width="100%" height="100%" style={styles.drawing}>
          {[current, ...finished].map((path, index) => (
            <Path
              key={index}
              d={path}
              stroke={signColor ?? themeValueProvider.getColor('globalBrandVeloraBlue')}
              strokeWidth={thickness}
              strokeLinejoin="round"
              strokeLinecap="round"
              fill="transparent"
            />
          ))}
        </Svg>
      </View>
    </GestureDetector>
  );
}

const SIDE = SCREEN_WIDTH - scaleWidth(48);

const styles = StyleSheet.create({
  canvas: { width: SIDE, height: SIDE },
  space: { flex: 1 },
  drawing: { ...StyleSheet.absoluteFill, pointerEvents: 'none' },
});
