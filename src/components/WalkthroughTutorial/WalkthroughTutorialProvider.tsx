import { CoveredView } from '@orlenta/lumetra';
import { type ReactNode, useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useStore } from 'zustand';

import { useTopic } from '#/hooks';
import {
  InternetConnectionErrorScreenDisplayedPubSubData,
  WalkthroughTutorialFinishedPubSubData,
  WalkthroughTutorialStartPubsubData,
} from '#/messages';
import { resolveService } from '#/services/serviceLocator';

import { loadTour } from './loadTour';
import { WalkthroughTutorialContext } from './useWalkthroughTutorial';
import { WalkthroughEngine } from './WalkthroughEngine';

/** Draws a tour's steps above everything that it wraps, and runs the first-run tour on its start message. */
export function WalkthroughTutorialProvider({ children }: { children?: ReactNode }) {
  const [engine] = useState(() => new WalkthroughEngine());
  const { state, rootViewRef, ...operations } = engine;
  const isStarted = useStore(state, (now) => now.isStarted);
  const isCompleted = useStore(state, (now) => now.isCompleted);
  const isCovered = useStore(state, ({ step }) => !!step && !step.clickThroughHighlight);
  const [tour, setTour] = useState<Awaited<ReturnType<typeof loadTour>>>();
  const [isFirstRunTour, setIsFirstRunTour] = useState(false);

  useTopic(InternetConnectionErrorScreenDisplayedPubSubData, () => engine.finishTutorial(true));
  useTopic(WalkthroughTutorialStartPubsubData, () => {
    setIsFirstRunTour(true);
    engine.startTutorial();
  });
  useTopic(WalkthroughTutorialFinishedPubSubData, () => setIsFirstRunTour(false));
  useEffect(() => {
    if (!isStarted) return;
    loadTour().then(setTour, (error) => {
      resolveService('ICrashlyticsService').recordError(error, 'WalkthroughTutorialProvider.loadTour');
      engine.finishTutorial();
    });
  }, [isStarted, engine]);

  return (
    <WalkthroughTutorialContext value={{ ...operations, rootViewRef, isStarted, isCompleted }}>
      <View
        ref={rootViewRef}
        collapsable={false}
        onLayout={({ nativeEvent }) =>
          resolveService('IHighlightedElementClipPathConstructor').setOverlayHeight(nativeEvent.layout.height)
        }
        style={styles.root}
      >
        <CoveredView isCovered={isCovered}>{children}</CoveredView>
        {isStarted && tour && <tour.WalkthroughTour engine={engine} isFirstRunTour={isFirstRunTour} />}
      </View>
    </WalkthroughTutorialContext>
  );
}

const styles = StyleSheet.create({ root: { flex: 1 } });
