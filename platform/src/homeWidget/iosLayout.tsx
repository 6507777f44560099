'use no memo';

import { HStack, Image, Spacer, Text, VStack } from '@expo/ui/swift-ui';
import {
  background,
  containerBackground,
  cornerRadius,
  font,
  foregroundStyle,
  frame,
  lineLimit,
  multilineTextAlignment,
  padding,
  resizable,
  widgetURL,
} from '@expo/ui/swift-ui/modifiers';
import { createWidget, type WidgetEnvironment } from 'expo-widgets';
import type { ReactElement } from 'react';

import type { WidgetContent } from './content';
import { WIDGET_KEY } from './record';

/**
 * Babel compiles this function to a string that the widget evaluates, so it can't use anything from this module's
 * scope.
 */
function layout(content: Partial<WidgetContent>, environment: WidgetEnvironment) {
  'widget';
  const { colors, link, rows = [] } = content;
  // The system's widget gallery draws it without content.
  if (!colors || !link) return <Text modifiers={[containerBackground('#FFFFFF', 'widget')]}>Orlenta</Text>;

  const text = (words: string | undefined, size: number, color: string, weight?: 'bold') => (
    <Text
      key={`${size} ${weight}`}
      modifiers={[font({ size, weight }), foregroundStyle(color), multilineTextAlignment('center')]}
    >
      {words}
    </Text>
  );
  // The generated Swift code fixes the direction from left to right, whatever language the phone has.
  const line = (children: ReactElement[]) => (content.isRTL ? children.reverse() : children);
  const rowCount = environment.widgetFamily === 'systemLarge' ? 9 : 3;
  const list = rows.slice(0, rowCount).map((row, index) => (
    <HStack key={index} spacing={8} modifiers={[lineLimit(1)]}>
      {line([
        <Image
          key="icon"
          uiImage={row.iconUrl}
          modifiers={[
            resizable(),
            frame({ width: 20, height: 20 }),
            padding({ all: 4 }),
            background(row.secondaryColor),
            cornerRadius(8),
          ]}
        />,
        text(row.title, 14, row.isCompleted ? colors.secondaryText : colors.text),
        <Spacer key="filler" />,
        text(row.isCompleted ? '✓' : '', 16, colors.done),
      ])}
    </HStack>
  ));

  return (
    <VStack spacing={6} modifiers={[widgetURL(link), containerBackground(colors.background, 'widget')]}>
      <HStack>
        {line([
          text(content.heading, 13, colors.text, 'bold'),
          <Spacer key="filler" />,
          text(content.rate, 13, colors.secondaryText),
        ])}
      </HStack>
      {rows.length > 0 ? (
        <VStack spacing={6}>{list}</VStack>
      ) : (
        <VStack spacing={2}>
          <Spacer />
          {text(content.messageTitle, 18, colors.text, 'bold')}
          {text(content.message, 14, colors.secondaryText)}
        </VStack>
      )}
      <Spacer minLength={0} />
    </VStack>
  );
}

export const iosWidget = createWidget(WIDGET_KEY, layout);
