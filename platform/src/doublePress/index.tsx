import type { ReactNode } from 'react';
import { type GestureResponderEvent, StyleSheet, View } from 'react-native';

import { DOUBLE_PRESS_DISTANCE, DOUBLE_PRESS_MS } from './limits';

let lastPress = { x: NaN, y: NaN };
let isPlaceUnknown = false;
let guardedUntil = -Infinity;

/**
 * Call it when a screen or a sheet has opened or closed. The second press of a double press would hit what has come
 * under the finger, so for half a second nothing there can be pressed. Everything else can.
 *
 * @param guardMs longer where that press would do something that can't be undone
 */
export function ignoreDoublePress(guardMs = DOUBLE_PRESS_MS): void {
  guardedUntil = Math.max(guardedUntil, performance.now() + guardMs);
}

/** Call it for a press inside a web page, which the app does not see. */
export function notePressInPage(): void {
  isPlaceUnknown = true;
}

function isDoublePress({ nativeEvent: { pageX: x, pageY: y } }: GestureResponderEvent): boolean {
  const isNear = isPlaceUnknown || Math.hypot(x - lastPress.x, y - lastPress.y) < DOUBLE_PRESS_DISTANCE;
  lastPress = { x, y };
  isPlaceUnknown = false;
  return isNear && performance.now() < guardedUntil;
}

/** Wraps the whole app. It takes the presses that must not reach a control; scrolling still works. */
export const DoublePressGuard = ({ children }: { children?: ReactNode }) => (
  <View onStartShouldSetResponderCapture={isDoublePress} style={styles.fill}>
    {children}
  </View>
);

const styles = StyleSheet.create({ fill: { flex: 1 } });
