import { LumetraText, scaleHeight, scaleWidth } from '@orlenta/lumetra';
import { Fragment } from 'react';
import { type ColorValue, StyleSheet, View } from 'react-native';

interface DottedTextsProps {
  texts: readonly string[];
  color: ColorValue;
  dotColor: ColorValue;
}

/** The small line under a card's title: "Daily • 8 glass • 08:30". */
export const DottedTexts = ({ texts, color, dotColor }: DottedTextsProps) => (
  <View style={styles.line}>
    {texts.map((text, index) => (
      <Fragment key={index}>
        {index > 0 && <View style={[styles.dot, { backgroundColor: dotColor }]} />}
        <LumetraText variant="body3Medium" color={color} numberOfLines={1} flexShrink={1}>
          {text}
        </LumetraText>
      </Fragment>
    ))}
  </View>
);

const styles = StyleSheet.create({
  line: { flexDirection: 'row', alignItems: 'center', marginTop: scaleHeight(2) },
  dot: {
    width: scaleWidth(4),
    height: scaleWidth(4),
    borderRadius: scaleWidth(2),
    marginHorizontal: scaleWidth(4),
  },
});
