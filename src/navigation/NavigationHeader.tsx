import { LumetraNavigationHeaderV6 } from '@orlenta/lumetra';
import type { StackHeaderProps } from '@react-navigation/stack';

export const NavigationHeader = ({ options, navigation }: StackHeaderProps) => (
  <LumetraNavigationHeaderV6 options={options} navigation={navigation} />
);
