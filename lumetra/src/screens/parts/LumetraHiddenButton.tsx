import { Pressable, type PressableProps } from 'react-native';

/** An invisible touch area for testers. Screen readers and the Tab key skip it. */
export function LumetraHiddenButton(props: Pick<PressableProps, 'onPress' | 'style' | 'testID'>) {
  return <Pressable accessible={false} tabIndex={-1} {...props} />;
}
