/*
 * Holds the centring props and a translated text whose marked parts get their own style.
 */
import {
  type LocalizationKey,
  LumetraParsedText,
  type LumetraTextStyleProps,
  useLocalization,
} from '@orlenta/lumetra';
import type { StyleProp, TextStyle } from 'react-native';

export const CENTRED = { alignSelf: 'center', textAlign: 'center' } as const;

interface EmphasisedTextProps extends LumetraTextStyleProps {
  textKey: LocalizationKey;
  /** Style of the text between two asterisks. */
  emphasis: StyleProp<TextStyle>;
}

/**
 * In 'Be *kind* now' the pattern matches '*kind*' and 'kind' is drawn. Passed props come after
 * `CENTRED` and can override it.
 */
export function EmphasisedText({ textKey, emphasis, ...props }: EmphasisedTextProps) {
  const { localize } = useLocalization();
  return (
    <LumetraParsedText
      {...CENTRED}
      {...props}
      childrenProps={{ suppressHighlighting: true }}
      parse={[{ pattern: /\*(.*?)\*/, style: emphasis, renderText: (_text, [, marked]) => marked! }]}
    >
      {localize(textKey)}
    </LumetraParsedText>
  );
}
