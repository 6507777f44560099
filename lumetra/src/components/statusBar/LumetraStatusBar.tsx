import { NavigationContext, useIsFocused } from '@react-navigation/native';
import { useContext } from 'react';
import { StatusBar, type StatusBarProps } from 'react-native';

function StatusBarOfFocusedScreen(props: StatusBarProps) {
  return useIsFocused() && <StatusBar {...props} />;
}

/**
 * Applies status bar settings while its screen is focused: by default dark text on a transparent background.
 *
 * @example
 * <LumetraStatusBar barStyle="light-content" />
 */
export function LumetraStatusBar(props: StatusBarProps) {
  const settings: StatusBarProps = {
    hidden: false,
    backgroundColor: 'transparent',
    barStyle: 'dark-content',
    ...props,
  };
  const isInScreen = useContext(NavigationContext) !== undefined;
  return isInScreen ? <StatusBarOfFocusedScreen {...settings} /> : <StatusBar {...settings} />;
}
