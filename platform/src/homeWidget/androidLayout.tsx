// The library calls components as plain functions, so React Compiler must not add hooks to them.
'use no memo';

import type { ReactElement } from 'react';
import {
  type ColorProp,
  FlexWidget,
  ImageWidget,
  type ImageWidgetSource,
  TextWidget,
} from 'react-native-android-widget';

import type { WidgetContent } from './content';

const PADDING = 14;
const HEADER_HEIGHT = 24;
const ROW_HEIGHT = 34;

/** The library lays out from left to right in every language. */
const line = (height: number, isRTL: boolean, children: ReactElement[], key?: number) => (
  <FlexWidget key={key} style={{ width: 'match_parent', height, flexDirection: 'row', alignItems: 'center' }}>
    {isRTL ? children.reverse() : children}
  </FlexWidget>
);

/** `height` is the widget's own, in dp. It decides how many rows fit. */
export function drawAndroidWidget(content: WidgetContent, height: number) {
  const { colors, isRTL } = content;
  const filler = { flex: 1, width: 0, alignItems: isRTL ? 'flex-end' : 'flex-start' } as const;
  const rowCount = Math.max(1, Math.floor((height - 2 * PADDING - HEADER_HEIGHT) / ROW_HEIGHT));

  const header = line(HEADER_HEIGHT, isRTL, [
    <FlexWidget key="heading" style={filler}>
      <TextWidget text={content.heading} style={{ fontSize: 13, fontWeight: 'bold', color: colors.text }} />
    </FlexWidget>,
    <TextWidget key="rate" text={content.rate} style={{ fontSize: 13, color: colors.secondaryText }} />,
  ]);

  const rows = content.rows.slice(0, rowCount).map(({ title, iconUrl, secondaryColor, isCompleted }, index) =>
    line(
      ROW_HEIGHT,
      isRTL,
      [
        <FlexWidget
          key="icon"
          style={{ padding: 4, borderRadius: 8, backgroundColor: secondaryColor as ColorProp }}
        >
          <ImageWidget image={iconUrl as ImageWidgetSource} imageWidth={20} imageHeight={20} />
        </FlexWidget>,
        <FlexWidget key="title" style={{ ...filler, paddingHorizontal: 8 }}>
          <TextWidget
            text={title}
            maxLines={1}
            truncate="END"
            style={{ fontSize: 14, color: isCompleted ? colors.secondaryText : colors.text }}
          />
        </FlexWidget>,
        <TextWidget key="tick" text={isCompleted ? '✓' : ''} style={{ fontSize: 16, color: colors.done }} />,
      ],
      index,
    ),
  );

  const message = (
    <FlexWidget style={{ flex: 1, width: 'match_parent', alignItems: 'center', justifyContent: 'center' }}>
      {content.messageTitle !== '' && (
        <TextWidget
          text={content.messageTitle}
          style={{ fontSize: 18, fontWeight: 'bold', color: colors.text }}
        />
      )}
      <TextWidget
        text={content.message}
        style={{ fontSize: 14, textAlign: 'center', color: colors.secondaryText }}
      />
    </FlexWidget>
  );

  // The widget is one picture, so a screen reader gets its texts as a label.
  const texts =
    rows.length > 0 ? content.rows.map(({ title }) => title) : [content.messageTitle, content.message];
  return (
    <FlexWidget
      clickAction="OPEN_URI"
      clickActionData={{ uri: content.link }}
      accessibilityLabel={[content.heading, content.rate, ...texts].filter(Boolean).join(', ')}
      style={{
        width: 'match_parent',
        height: 'match_parent',
        padding: PADDING,
        borderRadius: 20,
        backgroundColor: colors.background,
      }}
    >
      {header}
      {rows.length > 0 ? rows : message}
    </FlexWidget>
  );
}
