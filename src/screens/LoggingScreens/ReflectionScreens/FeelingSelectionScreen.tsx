import { useState } from 'react';
import { View } from 'react-native';

import { useMoodColors } from '#/components/MoodSummaryCard';
import { Screens } from '#/constants/AppConstantsIndex';
import { Events } from '#/constants/events';
import { useQelNavigation } from '#/hooks';
import { getFeelingsWithEmojisForMood } from '#/screens/CalendarScreen/reflection/feelings';
import { influencedFeelingsData } from '#/screens/CalendarScreen/reflection/influences';
import { logEvent } from '#/services/events/logEvent';
import { LoggingType } from '#/services/journal/reflection';

import { useLoggingScreenData } from '../useLoggingScreenData';
import { TagCarousel } from './components/TagCarousel';
import { useDraftMood } from './components/useDraftMood';
import { useLeaveWithoutMood } from './components/useLeaveWithoutMood';
import { Question, WizardStep } from './components/WizardStep';

const HINT = 'todayReflectionSheet_moodDetail_pickThree_text';

/** What is picked on this screen reaches the draft only through `commit`. */
function useWorkingSelection(type: LoggingType) {
  const { values: stored, setLogData } = useLoggingScreenData(type);
  const [picked, setPicked] = useState<readonly string[]>();
  const commit = () => {
    const values = picked ?? stored;
    if (values) setLogData(values);
  };
  return { carouselProps: { initialSelectedTags: stored, onSelectionChange: setPicked }, commit };
}

export function FeelingSelectionScreen() {
  useLeaveWithoutMood();
  const navigation = useQelNavigation();
  const mood = useDraftMood();
  const { accent } = useMoodColors(mood);
  const feelings = useWorkingSelection(LoggingType.Feeling);
  const influences = useWorkingSelection(LoggingType.FeelingInfluencer);

  const goOn = () => {
    if (!navigation.isFocused()) return;
    feelings.commit();
    influences.commit();
    logEvent(Events.REFLECTION_FEELINGS_SAVED);
    navigation.navigate(Screens.NOTE_PREVIEW_SCREEN);
  };

  return (
    <WizardStep mood={mood} button={{ title: 'todayReflectionSheet_nextButton_text', onPress: goOn }}>
      {mood !== undefined && (
        <View>
          <Question title="todayReflectionSheet_moodDetail_feeling_title_text" hint={HINT} />
          <TagCarousel data={getFeelingsWithEmojisForMood(mood)} color={accent} {...feelings.carouselProps} />
        </View>
      )}
      <View>
        <Question title="todayReflectionSheet_moodDetail_influence_title_text" hint={HINT} />
        <TagCarousel data={influencedFeelingsData} color={accent} {...influences.carouselProps} />
      </View>
    </WizardStep>
  );
}
