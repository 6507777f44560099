import { LumetraNavigationHeaderV6 } from '@orlenta/lumetra';
import type { StackHeaderProps } from '@react-navigation/stack';

import { useQelNavigation } from '#/hooks';

import { InertWhenCovered } from './stacks/InertWhenCovered';

type HeaderProps = Pick<StackHeaderProps, 'options' | 'back'>;

/**
 * Stacks call their `header` option as a plain function, so the hook needs a component of its own. For a screen that a
 * link opens, `canGoBack` is still false at the first render, and `back` is set already.
 */
function Header({ options, back }: HeaderProps) {
  const navigation = useQelNavigation();
  const canGoBack = () => back !== undefined || navigation.canGoBack();
  return <LumetraNavigationHeaderV6 options={options} navigation={{ ...navigation, canGoBack }} />;
}

export const NavigationHeader = ({ options, back }: HeaderProps) => (
  <InertWhenCovered>
    <Header options={options} back={back} />
  </InertWhenCovered>
);
