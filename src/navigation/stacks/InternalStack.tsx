import { useLocalization } from '@orlenta/lumetra';
import { createStackNavigator, type StackNavigationOptions } from '@react-navigation/stack';

import { Screens } from '#/constants/AppConstantsIndex';
import { useTypedLumetraTheme } from '#/hooks';

import { INTERNAL_CARDS, INTERNAL_MODALS, type StackRoute } from '../internalRoutes';
import { NavigationHeader } from '../NavigationHeader';
import { cardStyle } from './cardStyle';
import { MODAL_PRESENTATION_OPTIONS, SYSTEM_TRANSITION } from './cardTransitions';
import { screenLayout } from './screenLayout';

const Stack = createStackNavigator();

/** The stack for signed-in users who have completed onboarding. */
export function InternalStack() {
  const { themeValueProvider } = useTypedLumetraTheme();
  const { localize } = useLocalization();

  // Here the stack's options win over the route's, and those of a sheet over both.
  const optionsOf = ({ name, title, options }: StackRoute): StackNavigationOptions => ({
    title: title && localize(title),
    ...options,
    header: NavigationHeader,
    headerMode: 'screen',
    cardStyle: cardStyle(
      themeValueProvider.getColor(
        name === Screens.LOGGING_MAIN_SCREEN ? 'loggingMainScreenBackground' : 'globalUiOpacityWhite',
      ),
    ),
  });

  return (
    <Stack.Navigator screenLayout={screenLayout} screenOptions={SYSTEM_TRANSITION}>
      {INTERNAL_CARDS.map((route) => (
        <Stack.Screen
          key={route.name}
          name={route.name}
          component={route.component}
          options={optionsOf(route)}
        />
      ))}
      {INTERNAL_MODALS.map((route) => (
        <Stack.Screen
          key={route.name}
          name={route.name}
          component={route.component}
          options={{ ...optionsOf(route), ...MODAL_PRESENTATION_OPTIONS }}
        />
      ))}
    </Stack.Navigator>
  );
}
