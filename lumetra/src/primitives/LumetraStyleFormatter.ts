import type { ColorValue, ViewStyle } from 'react-native';

/** `left` means the start edge, which is mirrored in right-to-left layouts. */
export interface LumetraMargin {
  top?: number;
  bottom?: number;
  left?: number;
  right?: number;
  vertical?: number;
  horizontal?: number;
}

export type LumetraAlignment = Pick<LumetraMargin, 'top' | 'bottom' | 'left' | 'right'>;

/** The shorthand layout props that components of the package take. */
export interface LumetraLayoutProps {
  margin?: LumetraMargin;
  alignment?: LumetraAlignment;
  position?: ViewStyle['position'];
  alignSelf?: ViewStyle['alignSelf'];
  bgColor?: ColorValue;
}

/** Clears the value of an earlier entry in a style list. In a browser `undefined` would not override it. */
const CLEARED = null as unknown as undefined;

/** Turns shorthand layout props into entries of a style list. */
export class LumetraComponentStylePropsFormatter {
  readonly formatBgColor = (color?: ColorValue): ViewStyle => ({ backgroundColor: color ?? CLEARED });

  readonly formatSelfAlignment = (alignSelf?: ViewStyle['alignSelf']): ViewStyle => ({
    alignSelf: alignSelf ?? CLEARED,
  });

  readonly formatAlignment = (alignment?: LumetraAlignment): ViewStyle => ({
    top: alignment?.top ?? CLEARED,
    bottom: alignment?.bottom ?? CLEARED,
    start: alignment?.left ?? CLEARED,
    end: alignment?.right ?? CLEARED,
  });

  readonly formatPosition = (position?: ViewStyle['position']): ViewStyle => ({
    position: position ?? CLEARED,
  });

  readonly formatMargin = (margin?: LumetraMargin): ViewStyle => ({
    marginTop: margin?.top ?? CLEARED,
    marginBottom: margin?.bottom ?? CLEARED,
    marginStart: margin?.left ?? CLEARED,
    marginEnd: margin?.right ?? CLEARED,
    marginVertical: margin?.vertical ?? CLEARED,
    marginHorizontal: margin?.horizontal ?? CLEARED,
  });

  readonly format = (props: LumetraLayoutProps): ViewStyle[] => [
    this.formatMargin(props.margin),
    this.formatAlignment(props.alignment),
    this.formatPosition(props.position),
    this.formatSelfAlignment(props.alignSelf),
    this.formatBgColor(props.bgColor),
  ];
}

export const LumetraStyleFormatter = new LumetraComponentStylePropsFormatter();
