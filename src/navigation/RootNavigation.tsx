import { followScreen, ignoreDoublePress, onShake } from '@orlenta/platform';
import { DefaultTheme, NavigationContainer } from '@react-navigation/native';
import { useEffect, useRef } from 'react';

import { AppConfig } from '#/config/AppConfig';
import { IS_RTL, Screens } from '#/constants/AppConstantsIndex';
import { useTypedLumetraTheme } from '#/hooks';
import { preloadScreens } from '#/screens/preloadScreens';
import { useAllServices } from '#/services/serviceLocator';

import { getLinkingConfig } from './links/linking';
import { useBrowserLinks } from './links/useBrowserLinks';
import {
  closeReopenedRoutes,
  getCoveringRouteKey,
  getCurrentRouteName,
  navigate,
  navigationRef,
} from './NavigationFunctions';
import { RootStack } from './stacks/RootStack';

export function RootNavigation() {
  const screenLoggers = useAllServices('IScreenLogger');
  const { themeValueProvider } = useTypedLumetraTheme();
  const background = themeValueProvider.getColor('globalUiOpacityWhite');
  const linking = getLinkingConfig();
  const coveringKey = useRef<string>(undefined);
  useBrowserLinks(linking);
  useEffect(() => (AppConfig.isTest ? onShake(() => navigate(Screens.DEVELOPER_MENU)) : undefined), []);

  const reportCurrentScreen = () => {
    const key = getCoveringRouteKey();
    if (key !== coveringKey.current) ignoreDoublePress();
    coveringKey.current = key;
    const routeName = getCurrentRouteName();
    followScreen(navigationRef.current?.getCurrentRoute()?.key);
    if (routeName) screenLoggers.forEach((logger) => logger.logScreenView(routeName));
  };

  return (
    <NavigationContainer
      ref={navigationRef}
      linking={linking}
      direction={IS_RTL ? 'rtl' : 'ltr'}
      theme={{ ...DefaultTheme, colors: { ...DefaultTheme.colors, background } }}
      documentTitle={{ enabled: false }}
      onReady={() => {
        reportCurrentScreen();
        preloadScreens();
      }}
      onStateChange={() => {
        reportCurrentScreen();
        closeReopenedRoutes();
      }}
    >
      <RootStack />
    </NavigationContainer>
  );
}
