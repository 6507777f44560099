import { SCREEN_HEIGHT } from '@orlenta/lumetra';
import { useEffect, useEffectEvent, useRef } from 'react';
import type { View } from 'react-native';

import { resolveService } from '#/services/serviceLocator';
import type { Bounds, HighlightOptions } from '#/services/walkthrough/HighlightedElementClipPathConstructor';

import { useWalkthroughTutorial } from './useWalkthroughTutorial';
import type { Highlight } from './WalkthroughEngine';
import type { WalkthroughTutorialStepId } from './WalkthroughTutorialStepId';

/** No event fires when an ancestor moves, as it does in a screen transition or when a list reloads. */
const MEASURE_INTERVAL_MS = 100;

/** A step that pointed at an element without size, or scrolled out of sight, could not be pressed. */
const isOnScreen = ({ y, width, height }: Bounds) => width > 0 && height > 0 && y >= 0 && y < SCREEN_HEIGHT;

interface HighlightElementOptions {
  stepId: WalkthroughTutorialStepId;
  highlightOptions?: HighlightOptions;
  /** Milliseconds until the first measurement. */
  timeout?: number;
  /** Turns the bounds of the view into those of the highlight. */
  calculateLayout?: (bounds: Bounds) => Bounds;
  /** False while the screen is not ready for the step. */
  isActive?: boolean;
  onPress?: Highlight['press'];
}

/** Offers a view to a step of the tour and measures it while a tour runs. The view needs `collapsable={false}`. */
export function useHighlightElement({
  stepId,
  highlightOptions: options,
  timeout = 0,
  calculateLayout = (bounds) => bounds,
  isActive = true,
  onPress,
}: HighlightElementOptions) {
  const { isStarted, rootViewRef, addStepHighlightContext, removeStepHighlightContext } =
    useWalkthroughTutorial();
  const viewRef = useRef<View>(null);
  const press = useEffectEvent(() => onPress?.());
  const highlightOf = useEffectEvent((measured: Bounds): Highlight => {
    if (!isOnScreen(measured)) return {};
    const bounds = calculateLayout(measured);
    const paths = resolveService('IHighlightedElementClipPathConstructor');
    return { layout: bounds, clipPath: paths.constructHighlightClipPath({ bounds, options }) };
  });

  useEffect(() => {
    if (!isStarted || !isActive) return;
    let isStale = false;
    const offer = (highlight: Highlight) =>
      isStale || addStepHighlightContext({ ...highlight, stepId, viewRef, press: () => press() });
    const measure = () => {
      timer = setTimeout(measure, MEASURE_INTERVAL_MS);
      rootViewRef.current?.measureInWindow((rootX, rootY) =>
        viewRef.current?.measureInWindow((x, y, width, height) =>
          offer(highlightOf({ x: x - rootX, y: y - rootY, width, height })),
        ),
      );
    };
    let timer = setTimeout(measure, timeout);
    offer({});
    return () => {
      isStale = true;
      clearTimeout(timer);
      removeStepHighlightContext(stepId);
    };
  }, [
    isStarted,
    isActive,
    stepId,
    timeout,
    rootViewRef,
    addStepHighlightContext,
    removeStepHighlightContext,
  ]);

  return { viewRef };
}
