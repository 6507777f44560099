import { isRightToLeft } from '@orlenta/platform';
import { useRef, type ReactNode } from 'react';
import { Platform, Text } from 'react-native';

import { markDirection } from './directionMark';
import { pressableText } from './pressableText';
import { useShrinkToFit } from './useShrinkToFit';
import { useLumetraText, type LumetraTextStyleProps } from './useLumetraText';

export interface LumetraTextProps extends LumetraTextStyleProps {
  testID?: string;
  children?: ReactNode;
}

/**
 * Every text of the app.
 *
 * @example
 * <LumetraText variant="body1Regular" color={themeValueProvider.getColor('textInputTitleColor')}>
 *   {localize('emailLabel')}
 * </LumetraText>
 */
export function LumetraText({ testID, children, ...props }: LumetraTextProps) {
  const text = useRef<Text>(null);
  const settings = useLumetraText(props);
  useShrinkToFit(text, settings);
  // Not needed in a browser, which uses the style's writing direction.
  const needsMark = Platform.OS === 'android' && typeof children === 'string';
  return (
    <Text ref={text} testID={testID} {...settings} {...(settings.onPress && pressableText(settings.onPress))}>
      {needsMark ? markDirection(children, isRightToLeft) : children}
    </Text>
  );
}
