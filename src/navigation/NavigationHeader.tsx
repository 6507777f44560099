import { LumetraNavigationHeaderV6 } from '@orlenta/lumetra';
import type { StackHeaderProps } from '@react-navigation/stack';

import { InertWhenCovered } from './InertWhenCovered';

export const NavigationHeader = ({ options, navigation }: StackHeaderProps) => (
  <InertWhenCovered>
    <LumetraNavigationHeaderV6 options={options} navigation={navigation} />
  </InertWhenCovered>
);
