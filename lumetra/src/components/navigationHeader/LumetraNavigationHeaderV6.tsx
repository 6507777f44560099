import { NavigationHeaderBar, type NavigationHeaderOptions } from './NavigationHeaderBar';

export interface LumetraNavigationHeaderV6Props {
  /** What the screen says about its header. */
  options?: NavigationHeaderOptions;
  /** Asked at every drawing whether there is somewhere to go back to. */
  navigation: { canGoBack: () => boolean; goBack: () => void };
}

/**
 * The header above a stacked screen.
 *
 * @example
 * <Stack.Navigator screenOptions={{ header: (props) => <LumetraNavigationHeaderV6 {...props} /> }}>
 */
export function LumetraNavigationHeaderV6({ options, navigation }: LumetraNavigationHeaderV6Props) {
  return (
    <NavigationHeaderBar
      options={options}
      onBackPress={navigation.canGoBack() ? () => navigation.goBack() : undefined}
    />
  );
}
