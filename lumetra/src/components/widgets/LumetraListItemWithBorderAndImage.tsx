import { Image, type ImageProps } from '@orlenta/platform';
import { StyleSheet, View } from 'react-native';
import Animated, { interpolateColor, useAnimatedStyle } from 'react-native-reanimated';

import { type LumetraMargin, LumetraPressable, LumetraStyleFormatter } from '../../primitives';
import { useLumetraTheme } from '../../provider';
import { scaleHeight, scaleWidth } from '../../scaling';
import { ChoiceContent } from '../choice/ChoiceContent';
import { useChoice } from '../choice/useChoice';
import {
  designer,
  type LumetraListItemWithBorderProps,
  Mark,
} from '../listItemWithBorder/LumetraListItemWithBorder';
import { useSelection } from '../listItemWithBorder/useSelection';

export interface LumetraListItemWithBorderAndImageProps extends LumetraListItemWithBorderProps {
  /** The picture at the start of the card. It replaces `Icon`. */
  imageSource?: ImageProps['source'];
  margin?: LumetraMargin;
}

/** A selectable card with an image, outlined while selected. */
export function LumetraListItemWithBorderAndImage(props: LumetraListItemWithBorderAndImageProps) {
  const { label, footnote, imageSource, isSelected = false, disabled = false } = props;
  const { themeValueProvider } = useLumetraTheme();
  const { context, control } = useChoice(props, 'switch');
  const colors = designer(themeValueProvider, disabled);
  const outlineColors = ['transparent', themeValueProvider.getColor('listItemWithBorderSelectedBorderColor')];
  const selection = useSelection(isSelected);
  const outlineStyle = useAnimatedStyle(() => ({
    borderColor: interpolateColor(selection.get(), [0, 1], outlineColors),
  }));
  const padding = !imageSource && {
    paddingStart: scaleWidth(16),
    paddingVertical: scaleHeight(footnote ? 12 : 16),
  };

  return (
    <LumetraPressable {...control} style={LumetraStyleFormatter.formatMargin(props.margin)}>
      <View style={[styles.card, padding, { backgroundColor: colors.background }]}>
        {!!imageSource && <Image source={imageSource} accessibilityLabel="" style={styles.picture} />}
        <ChoiceContent
          label={label}
          labelColor={colors.label}
          footnote={footnote}
          Icon={imageSource ? undefined : props.Icon}
          LabelIcon={props.LabelIcon}
          tag={props.renderTag?.(context)}
          mark={<Mark {...props} />}
        />
        <View
          testID="disabledLayer"
          style={[styles.disabledOverlay, { backgroundColor: colors.disabledOverlay }]}
        />
      </View>
      <Animated.View style={[styles.outline, outlineStyle]} />
    </LumetraPressable>
  );
}

const RADIUS = scaleWidth(12);
const OUTLINE = scaleWidth(1.5);

const styles = StyleSheet.create({
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    paddingEnd: scaleWidth(16),
    borderRadius: RADIUS,
    overflow: 'hidden',
  },
  picture: { width: scaleWidth(88), height: scaleWidth(88), marginEnd: scaleWidth(16) },
  disabledOverlay: { ...StyleSheet.absoluteFill, pointerEvents: 'none' },
  outline: {
    ...StyleSheet.absoluteFill,
    margin: -OUTLINE,
    borderWidth: OUTLINE,
    borderRadius: RADIUS + OUTLINE,
    pointerEvents: 'none',
  },
});
