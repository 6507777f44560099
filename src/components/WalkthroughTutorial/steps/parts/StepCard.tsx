import { LumetraButton, LumetraText, scaleWidth, useLocalization } from '@orlenta/lumetra';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

import { IS_RTL } from '#/constants/AppConstantsIndex';
import { useTypedLumetraTheme } from '#/hooks';

interface StepCardProps {
  title: string;
  description: string;
  /** In degrees, for a left-to-right layout. */
  rotate?: number;
  alignSelf?: 'flex-start' | 'flex-end';
  textAlign?: 'left' | 'right';
  width?: number;
  onCtaButton?: () => void;
  style?: StyleProp<ViewStyle>;
}

/** The tilted yellow card with a step's message. */
export function StepCard({
  title,
  description,
  rotate = 3,
  alignSelf = 'flex-start',
  textAlign = 'left',
  width = scaleWidth(275.58),
  onCtaButton,
  style,
}: StepCardProps) {
  const { getColor } = useTypedLumetraTheme().themeValueProvider;
  const { localize } = useLocalization();
  const text = { alignSelf, textAlign, limitLargeScaling: true };
  return (
    <View
      pointerEvents={onCtaButton ? 'auto' : 'none'}
      style={[
        styles.card,
        {
          width,
          borderColor: getColor('habitYellow100'),
          backgroundColor: getColor('habitYellow10'),
          transform: [{ rotate: `${IS_RTL ? -rotate : rotate}deg` }],
        },
        style,
      ]}
    >
      <LumetraText {...text} variant="headline2" color={getColor('globalUiCoolGray800')}>
        {title}
      </LumetraText>
      <LumetraText
        {...text}
        variant="body1Medium"
        color={getColor('globalUiCoolGray500')}
        margin={{ top: scaleWidth(2) }}
      >
        {description}
      </LumetraText>
      {onCtaButton && (
        <LumetraButton
          size="large"
          title={localize('walkthrough_editHabit_button_text')}
          margin={{ top: scaleWidth(16) }}
          onPress={onCtaButton}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  card: { borderWidth: scaleWidth(1.5), padding: scaleWidth(22.5), borderRadius: scaleWidth(24) },
});
