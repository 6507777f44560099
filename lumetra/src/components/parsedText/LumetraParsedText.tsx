import { useRef } from 'react';
import { Text, type TextProps } from 'react-native';

import { useLumetraText, type LumetraTextStyleProps } from '../../primitives';
import { inParagraphs } from '../../primitives/inParagraphs';
import { prepareLineBreaks } from '../../primitives/prepareLineBreaks';
import { pressableText } from '../../primitives/pressableText';
import { useShrinkToFit } from '../../primitives/useShrinkToFit';
import { splitText, type LumetraParseType } from './splitText';

export interface LumetraParsedTextProps extends Omit<LumetraTextStyleProps, 'onPress' | 'onTextLayout'> {
  /** The rules, applied in this order. */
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
  const text = useRef<Text>(null);
  const settings = useLumetraText(props);
  useShrinkToFit(text, settings);
  const drawParts = (paragraph: string) =>
    splitText(paragraph, parse).map(({ text: part, match, rule }, index) => {
      const onPress = rule?.onPress && (() => rule.onPress?.(part));
      return (
        <Text
          key={index}
          {...childrenProps}
          {...(onPress && { onPress, ...pressableText(onPress) })}
          style={[childrenProps?.style, rule?.style]}
        >
          {prepareLineBreaks(match && rule?.renderText ? rule.renderText(part, match) : part)}
        </Text>
      );
    });
  return (
    <Text ref={text} testID={testID} {...settings}>
      {inParagraphs(children, props.textAlign === 'center', drawParts)}
    </Text>
  );
}
