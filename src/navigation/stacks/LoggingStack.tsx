import { createStackNavigator } from '@react-navigation/stack';

import { IS_ANDROID, Screens } from '#/constants/AppConstantsIndex';
import { useQelRoute, useTypedLumetraTheme } from '#/hooks';
import * as Registry from '#/screens/registry';

import { cardStyle } from './cardStyle';
import { CardTransitions, SYSTEM_TRANSITION } from './cardTransitions';
import { screenLayout } from './screenLayout';

const Stack = createStackNavigator();

/** The flows that the add button opens in one sheet: choosing or creating a habit, and the daily reflection. */
export function LoggingStack() {
  const { themeValueProvider } = useTypedLumetraTheme();
  const { params } = useQelRoute();
  return (
    <Stack.Navigator
      screenLayout={screenLayout}
      screenOptions={{
        ...SYSTEM_TRANSITION,
        ...(IS_ANDROID && CardTransitions.horizontalPush),
        headerShown: false,
        cardStyle: cardStyle(themeValueProvider.getColor('globalUiOpacityWhite')),
      }}
    >
      <Stack.Screen
        name={Screens.HABIT_SELECTION}
        component={Registry.HabitSelectionScreen}
        initialParams={params}
      />
      <Stack.Screen name={Screens.ADD_HABIT} component={Registry.AddHabitScreen} />
      <Stack.Screen name={Screens.CUSTOM_HABIT} component={Registry.CustomHabitScreen} />
      <Stack.Screen name={Screens.TODAY_MOOD_SCREEN} component={Registry.TodayMoodScreen} />
      <Stack.Screen name={Screens.FEELING_SELECTION_SCREEN} component={Registry.FeelingSelectionScreen} />
      <Stack.Screen name={Screens.NOTE_PREVIEW_SCREEN} component={Registry.NotePreviewScreen} />
      <Stack.Screen
        name={Screens.NOTIFICATION_PREFERENCES_MODAL}
        component={Registry.NotificationPreferencesScreen}
        initialParams={params}
      />
    </Stack.Navigator>
  );
}
