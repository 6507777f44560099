import { createStackNavigator } from '@react-navigation/stack';

import { Screens } from '#/constants/AppConstantsIndex';
import { useTypedLumetraTheme } from '#/hooks';
import * as Registry from '#/screens/registry';

import { InternalTab } from '../InternalTab';
import { cardStyle } from './cardStyle';
import { CardTransitions, SYSTEM_TRANSITION } from './cardTransitions';
import { screenLayout } from './screenLayout';

const Stack = createStackNavigator();

/** iOS only: the tabs, and the article and category screens. */
export function SharedElementStack() {
  const { themeValueProvider } = useTypedLumetraTheme();
  return (
    <Stack.Navigator
      screenLayout={screenLayout}
      initialRouteName={Screens.INTERNAL_TAB}
      screenOptions={{
        ...SYSTEM_TRANSITION,
        headerShown: false,
        cardStyle: cardStyle(themeValueProvider.getColor('white')),
      }}
    >
      <Stack.Screen name={Screens.INTERNAL_TAB} component={InternalTab} />
      <Stack.Screen
        name={Screens.ARTICLE_DETAIL}
        component={Registry.ArticleDetailScreen}
        options={{ ...CardTransitions.bottomSheet, gestureEnabled: false }}
      />
      <Stack.Screen
        name={Screens.DISCOVER_CATEGORY_DETAIL_LIST_SCREEN}
        component={Registry.DiscoverCategoryDetailListScreen}
      />
    </Stack.Navigator>
  );
}
