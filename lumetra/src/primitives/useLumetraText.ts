import { fontFace, isRightToLeft, textScale } from '@orlenta/platform';
import type { ColorValue, GestureResponderEvent, TextProps, TextStyle } from 'react-native';

import { useLumetraTheme } from '../provider/ThemeContext';
import type { LumetraFontVariant } from '../theme';
import { LumetraStyleFormatter, type LumetraLayoutProps } from './LumetraStyleFormatter';
import { OWN_DIRECTION, toReadingDirection } from './textAlign';

/** The limit of the system's font scaling. Use it also for text that is rendered without `LumetraText`. */
export const MAX_FONT_SIZE_MULTIPLIER = 1.25;

export interface LumetraTextStyleProps extends Omit<LumetraLayoutProps, 'bgColor'> {
  /** Name of the text style: font, size, line height and letter spacing. */
  variant: LumetraFontVariant;
  /** The theme's "textColor" by default. */
  color?: ColorValue;
  /** `left` means the start edge, which is mirrored in right-to-left layouts. */
  textAlign?: TextStyle['textAlign'];
  /** For user input, whose direction may differ from the app's, so that a long line is truncated at its own end. */
  hasOwnDirection?: boolean;
  width?: number;
  flexShrink?: number;
  numberOfLines?: number;
  onPress?: (event: GestureResponderEvent) => void;
  textDecorationLine?: TextStyle['textDecorationLine'];
  /** The text's colour by default. */
  textDecorationColor?: ColorValue;
  adjustsFontSizeToFit?: boolean;
  /** The smallest share of its size to which `adjustsFontSizeToFit` may shrink the text. */
  minimumFontScale?: number;
  suppressHighlighting?: boolean;
  onTextLayout?: TextProps['onTextLayout'];
  /** Whether the text follows the system's text size at all. */
  allowFontScaling?: boolean;
  /** Allows the system's font scaling to shrink the text but not to enlarge it. */
  limitLargeScaling?: boolean;
  /** The variant's line height by default. */
  lineHeight?: number;
  /** Uses the font's natural line height and ignores the variant's and `lineHeight`. */
  ignoreLineHeight?: boolean;
}

/** Browsers read this style, phones the prop `textBreakStrategy`. */
const BALANCED_LINES = { textWrapStyle: 'balance' } as TextStyle;

/**
 * Browsers read this style. It cuts off the end of a long line, but not the dots below Arabic letters. Unlike `hidden`,
 * `clip` would let the line push its neighbours away.
 */
const CUT_AT_END = { overflowX: 'clip', overflowY: 'visible', minWidth: 0 } as unknown as TextStyle;

/** The props that make a native Text look like `LumetraText`. */
export function useLumetraText(props: LumetraTextStyleProps) {
  const { themeValueProvider } = useLumetraTheme();
  const color = props.color ?? themeValueProvider.getColor('textColor');
  const maxFontSizeMultiplier = props.limitLargeScaling ? 1 : MAX_FONT_SIZE_MULTIPLIER;
  const isCentred = props.textAlign === 'center';
  const scale = props.allowFontScaling === false ? 1 : Math.min(textScale, maxFontSizeMultiplier);

  const { lineHeight, ...font } = themeValueProvider.getFontStyle(props.variant);
  // Where a browser has no "pretty" wrapping, a title would end in a line of one short word.
  const isTitle = Number(font.fontWeight) >= 600;
  const style: TextStyle[] = [
    {
      alignSelf: props.alignSelf ?? 'flex-start',
      position: props.position,
      textAlign: toReadingDirection(props.textAlign ?? 'left'),
      textDecorationLine: props.textDecorationLine ?? 'none',
      textDecorationColor: props.textDecorationColor || color,
      width: props.width,
      flexShrink: props.flexShrink,
      writingDirection: isRightToLeft ? 'rtl' : 'ltr',
      ...((isCentred || isTitle) && BALANCED_LINES),
      ...(props.numberOfLines === 1 && CUT_AT_END),
      ...(props.hasOwnDirection && OWN_DIRECTION),
    },
    {
      ...fontFace(font),
      color,
      fontSize: font.fontSize * scale,
      letterSpacing: font.letterSpacing * scale,
    },
    LumetraStyleFormatter.formatMargin(props.margin),
    LumetraStyleFormatter.formatAlignment(props.alignment),
    { lineHeight: props.ignoreLineHeight ? undefined : (props.lineHeight ?? lineHeight) * scale },
  ];

  return {
    style,
    textBreakStrategy: isCentred ? ('balanced' as const) : undefined,
    lineBreakStrategyIOS: 'standard' as const,
    numberOfLines: props.numberOfLines,
    onPress: typeof props.onPress === 'function' ? props.onPress : undefined,
    adjustsFontSizeToFit: props.adjustsFontSizeToFit ?? false,
    minimumFontScale: props.minimumFontScale,
    suppressHighlighting: props.suppressHighlighting ?? true,
    maxFontSizeMultiplier,
    onTextLayout: props.onTextLayout,
    allowFontScaling: props.allowFontScaling,
  };
}
