import { jest } from '@jest/globals';
import { act, screen } from '@testing-library/react-native/pure';
import { Dimensions, StyleSheet } from 'react-native';

import { networkIdle } from './network';

const STEP_MS = 100;
const TIMEOUT_MS = 20_000;

const measured = new WeakSet<object>();

/** There is no layout engine here. Each new view is told the size in its style, else that of the window. */
function reportLayouts() {
  const window = Dimensions.get('window');
  const views = screen.UNSAFE_root.findAll(({ type, props }) => typeof type === 'string' && props.onLayout);
  for (const view of views.filter((view) => !measured.has(view))) {
    measured.add(view);
    const style = StyleSheet.flatten(view.props.style) ?? {};
    const [width, height] = (['width', 'height'] as const).map((side) =>
      typeof style[side] === 'number' ? style[side] : window[side],
    );
    view.props.onLayout({ nativeEvent: { layout: { x: 0, y: 0, width, height } }, persist() {} });
  }
}

/**
 * Lets time pass on the fake clock. The clock stands still while a request is pending,
 * so a slow machine changes neither timeouts nor animations.
 */
export async function wait(milliseconds: number): Promise<void> {
  for (let left = milliseconds; left > 0; left -= STEP_MS) {
    await act(networkIdle);
    await act(async () => {
      reportLayouts();
      await jest.advanceTimersByTimeAsync(Math.min(left, STEP_MS));
    });
  }
}

/** Lets time pass until `check` stops throwing, and returns its result. */
export async function eventually<Result>(check: () => Result | Promise<Result>): Promise<Result> {
  for (let waited = 0; waited < TIMEOUT_MS; waited += STEP_MS) {
    try {
      return await check();
    } catch {
      await wait(STEP_MS);
    }
  }
  return check();
}
