import { LumetraNavigationHeaderV6 } from '@orlenta/lumetra';
import type { StackHeaderProps } from '@react-navigation/stack';

import { useQelNavigation } from '#/hooks';

import { InertWhenCovered } from './stacks/InertWhenCovered';

/** Stacks call their `header` option as a plain function, so the hook needs a component of its own. */
const Header = ({ options }: Pick<StackHeaderProps, 'options'>) => (
  <LumetraNavigationHeaderV6 options={options} navigation={useQelNavigation()} />
);

export const NavigationHeader = ({ options }: StackHeaderProps) => (
  <InertWhenCovered>
    <Header options={options} />
  </InertWhenCovered>
);
