import { scaleWidth, useLocalization } from '@orlenta/lumetra';
import { useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet } from 'react-native';

import { QueryView } from '#/components/QueryStates';
import { Screens } from '#/constants/AppConstantsIndex';
import { Events } from '#/constants/events';
import { useQelNavigation, useQelRoute } from '#/hooks';
import { logEvent } from '#/services/events/logEvent';
import { LoggingType, type MoodType } from '#/services/journal/reflection';
import { openDraft } from '#/services/journal/reflectionDraft';

import { useDraftLoad } from '../useDraftLoad';
import { useLoggingScreenData } from '../useLoggingScreenData';
import { MoodSelection, MoodSkeleton } from './components/MoodSelection';
import { useDraftMood } from './components/useDraftMood';
import { Question, WizardStep } from './components/WizardStep';

/** How long the picked face shows before the next step. */
const PICK_PAUSE_MS = 750;

export function TodayMoodScreen() {
  const navigation = useQelNavigation();
  const logData = useQelRoute<'TODAY_MOOD_SCREEN'>().params?.logData;
  const { setLogData } = useLoggingScreenData(LoggingType.Mood);
  const draft = useDraftLoad(logData, () => openDraft(logData));
  const { localize } = useLocalization();
  const mood = useDraftMood();
  const [isPausing, setIsPausing] = useState(false);

  const goOn = useEffectEvent(() => {
    setIsPausing(false);
    // A closed wizard stays mounted while it slides away.
    if (navigation.isFocused()) navigation.navigate(Screens.FEELING_SELECTION_SCREEN);
  });
  useEffect(() => {
    if (!isPausing) return;
    const timer = setTimeout(() => goOn(), PICK_PAUSE_MS);
    return () => clearTimeout(timer);
  }, [isPausing]);

  const pick = (picked: MoodType) => {
    setLogData([String(picked)]);
    setIsPausing(true);
    logEvent(Events.REFLECTION_MOOD_SELECTED);
  };

  return (
    <WizardStep mood={mood} backButtonActive={false}>
      <Question title="todayReflectionSheet_mood_title_text" />
      <QueryView query={draft} skeleton={<MoodSkeleton />} retryStyle={styles.retry}>
        {() => (
          <MoodSelection
            name={localize('todayReflectionSheet_mood_title_text')}
            selectedMood={mood}
            disabled={isPausing}
            onSelect={pick}
          />
        )}
      </QueryView>
    </WizardStep>
  );
}

// As high as the faces, so that the question keeps its place.
const styles = StyleSheet.create({ retry: { flexGrow: 0, height: scaleWidth(276), marginTop: 0 } });
