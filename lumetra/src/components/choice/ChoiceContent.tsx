import type { ReactNode } from 'react';
import { StyleSheet, View, type ColorValue } from 'react-native';

import { LumetraText } from '../../primitives';
import { scaleHeight, scaleWidth } from '../../scaling';
import { LumetraFootnote } from './LumetraFootnote';

interface ChoiceContentProps {
  label?: string;
  labelColor: ColorValue;
  footnote?: string;
  footnoteColor?: ColorValue;
  /** Drawn before the texts. */
  Icon?: ReactNode;
  iconOpacity?: number;
  /** Drawn right after the label. */
  LabelIcon?: ReactNode;
  /** Drawn under the texts. */
  tag?: ReactNode;
  /** The radio button, check box or switch at the end of the row. */
  mark: ReactNode;
}

/** The icon, texts and selection mark of a selectable row. `label` or `footnote` must not be empty. */
export function ChoiceContent(props: ChoiceContentProps) {
  const { label, footnote, Icon, iconOpacity = 1, LabelIcon, tag, mark } = props;
  if (!label && !footnote) {
    throw new Error('It is expected to exist one of or both of the following props: footnote, label');
  }
  return (
    <>
      <View
        style={[
          styles.icon,
          {
            justifyContent: footnote || tag ? 'flex-start' : 'center',
            marginEnd: Icon ? scaleWidth(8) : 0,
            opacity: iconOpacity,
          },
        ]}
      >
        {Icon}
      </View>
      <View style={styles.texts}>
        {!!label && (
          <View style={styles.labelLine}>
            <LumetraText variant="body1Regular" color={props.labelColor} flexShrink={1}>
              {label}
            </LumetraText>
            {LabelIcon}
          </View>
        )}
        <LumetraFootnote
          footnote={footnote}
          color={props.footnoteColor}
          margin={{ top: label ? scaleHeight(4) : 0 }}
        />
        {!!tag && <View style={styles.tag}>{tag}</View>}
      </View>
      <View style={styles.mark}>{mark}</View>
    </>
  );
}

const styles = StyleSheet.create({
  icon: { alignSelf: 'stretch', paddingTop: scaleHeight(2) },
  texts: { flex: 1 },
  labelLine: { flexDirection: 'row', alignItems: 'center' },
  tag: { marginTop: scaleHeight(8) },
  mark: { marginStart: scaleWidth(12) },
});
