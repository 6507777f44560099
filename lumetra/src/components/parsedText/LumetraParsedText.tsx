import { Text, type TextProps } from 'react-native';

import { useLumetraText, type LumetraTextStyleProps } from '../../primitives';
import { pressableText } from '../../primitives/pressableText';
import { splitText, type LumetraParseType } from './splitText';

export interface LumetraParsedTextProps extends Omit<LumetraTextStyleProps, 'onPress' | 'onTextLayout'> {
  /** What to look for, in this order. */
  parse: readonly LumetraParseType[];
  /** Settings of every part. */
  childrenProps?: TextProps;
  testID?: string;
  children?: string;
}

/**
 * A text in which some parts look different, or can be pressed.
 *
 * @example
 * // Colours the words between asterisks.
 * <LumetraParsedText
 *   variant="headline1"
 *   parse={[{ pattern: /\*(.*?)\*\/, style: { color }, renderText: (text) => text.replaceAll('*', '') }]}
 * >
 *   {localize('welcomeTitle')}
 * </LumetraParsedText>
 */
export function LumetraParsedText({
  parse,
  childrenProps,
  testID,
  children = '',
  ...props
}: LumetraParsedTextProps) {
  const settings = useLumetraText(props);
  return (
    <Text testID={testID} {...settings}>
      {splitText(children, parse).map(({ text, match, rule }, index) => {
        const onPress = rule?.onPress && (() => rule.onPress?.(text));
        return (
          <Text
            key={index}
            {...childrenProps}
            {...(onPress && { onPress, ...pressableText(onPress) })}
            style={[childrenProps?.style, rule?.style]}
          >
            {match && rule?.renderText ? rule.renderText(text, match) : text}
          </Text>
        );
      })}
    </Text>
  );
}
