import { NavigationHeaderBar, type NavigationHeaderOptions } from './NavigationHeaderBar';

export interface LumetraNavigationHeaderV6Props {
  /** The screen's navigation options. */
  options?: NavigationHeaderOptions;
  /** `canGoBack` is called on every render. */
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
