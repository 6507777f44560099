import { LumetraText, scaleHeight, scaleWidth } from '@orlenta/lumetra';
import { type ColorValue, StyleSheet, View } from 'react-native';

interface DottedTextsProps {
  texts: readonly string[];
  color: ColorValue;
  dotColor: ColorValue;
}

/** The small line under a card's title: "Daily • 8 glass • 08:30". What does not fit goes to a second line. */
export const DottedTexts = ({ texts, color, dotColor }: DottedTextsProps) => (
  <View style={styles.line}>
    {texts.map((text, index) => (
      <View key={index} style={styles.part}>
        <LumetraText variant="body3Medium" color={color} numberOfLines={1} flexShrink={1}>
          {text}
        </LumetraText>
        {index < texts.length - 1 && <View style={[styles.dot, { backgroundColor: dotColor }]} />}
      </View>
    ))}
  </View>
);

const styles = StyleSheet.create({
  line: { flexDirection: 'row', flexWrap: 'wrap', marginTop: scaleHeight(2) },
  part: { flexDirection: 'row', alignItems: 'center', flexShrink: 1 },
  dot: {
    width: scaleWidth(4),
    height: scaleWidth(4),
    borderRadius: scaleWidth(2),
    marginHorizontal: scaleWidth(4),
  },
});
