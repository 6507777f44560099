import { NavigationContext, useIsFocused } from '@react-navigation/native';
import { useContext } from 'react';
import { StatusBar, type StatusBarProps } from 'react-native';

function StatusBarOfFocusedScreen(props: StatusBarProps) {
  return useIsFocused() && <StatusBar {...props} />;
}

/**
 * The system's status bar while the screen that holds this has the focus: dark text on no background,
 * unless told otherwise.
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
