import type { ColorValue } from 'react-native';

import { type LumetraMargin, LumetraText } from '../../primitives';
import { useLumetraTheme } from '../../provider';

interface LumetraFootnoteProps {
  footnote?: string;
  /** The theme's "listItemWithBorderFootnoteColor" by default. */
  color?: ColorValue;
  margin?: LumetraMargin;
}

/** The small text under the label of a choice. Draws nothing for an empty text. */
export function LumetraFootnote({ footnote, color, margin }: LumetraFootnoteProps) {
  const { themeValueProvider } = useLumetraTheme();
  if (!footnote) return null;
  return (
    <LumetraText
      testID="footNoteText"
      variant="footnote1Regular"
      color={color ?? themeValueProvider.getColor('listItemWithBorderFootnoteColor')}
      margin={margin}
    >
      {footnote}
    </LumetraText>
  );
}
