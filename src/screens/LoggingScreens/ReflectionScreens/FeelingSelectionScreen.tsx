import { View } from 'react-native';

import { useMoodColors } from '#/components/MoodSummaryCard';
import { Screens } from '#/constants/AppConstantsIndex';
import { Events } from '#/constants/events';
import { useQelNavigation } from '#/hooks';
import { getFeelingsWithEmojisForMood } from '#/screens/CalendarScreen/reflection/feelings';
import { influencedFeelingsData } from '#/screens/CalendarScreen/reflection/influences';
import { logEvent } from '#/services/events/logEvent';
import { LoggingType } from '#/services/journal/reflection';

import { TagCarousel } from './components/TagCarousel';
import { useDraftMood } from './components/useDraftMood';
import { useLeaveWithoutMood } from './components/useLeaveWithoutMood';
import { useWorkingValues } from './components/useWorkingValues';
import { Question, WizardStep } from './components/WizardStep';

const HINT = 'todayReflectionSheet_moodDetail_pickThree_text';

export function FeelingSelectionScreen() {
  useLeaveWithoutMood();
  const navigation = useQelNavigation();
  const mood = useDraftMood();
  const { accent } = useMoodColors(mood);
  const feelings = useWorkingValues(LoggingType.Feeling);
  const influences = useWorkingValues(LoggingType.FeelingInfluencer);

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
          <TagCarousel
            data={getFeelingsWithEmojisForMood(mood)}
            color={accent}
            initialSelectedTags={feelings.stored}
            onSelectionChange={feelings.change}
          />
        </View>
      )}
      <View>
        <Question title="todayReflectionSheet_moodDetail_influence_title_text" hint={HINT} />
        <TagCarousel
          data={influencedFeelingsData}
          color={accent}
          initialSelectedTags={influences.stored}
          onSelectionChange={influences.change}
        />
      </View>
    </WizardStep>
  );
}
