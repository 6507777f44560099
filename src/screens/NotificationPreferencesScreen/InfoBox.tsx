import {
  IcArrowRight,
  LumetraClickableLabel,
  type LumetraMargin,
  LumetraStyleFormatter,
  LumetraText,
  scaleHeight,
  scaleWidth,
} from '@orlenta/lumetra';
import type { ReactNode } from 'react';
import { type ColorValue, StyleSheet, View, type ViewProps } from 'react-native';

import { useTypedLumetraTheme } from '#/hooks';

interface InfoBoxProps extends Pick<ViewProps, 'onLayout'> {
  icon: ReactNode;
  title: string;
  description: string;
  /** The button shows when it has both a title and a handler. */
  buttonTitle?: string;
  onButtonPress?: () => void;
  disabled?: boolean;
  backgroundColor?: ColorValue;
  margin?: LumetraMargin;
}

function Arrow() {
  const { getColor } = useTypedLumetraTheme().themeValueProvider;
  return <IcArrowRight size="small" color={getColor('habitGreen100')} />;
}

export function InfoBox(props: InfoBoxProps) {
  const { buttonTitle, onButtonPress, backgroundColor } = props;
  const { getColor } = useTypedLumetraTheme().themeValueProvider;
  return (
    <View
      onLayout={props.onLayout}
      style={[
        styles.box,
        { backgroundColor },
        LumetraStyleFormatter.formatMargin(props.margin),
        props.disabled && styles.disabled,
      ]}
    >
      {props.icon}
      <View style={styles.texts}>
        <LumetraText
          variant="body2SemiBold"
          color={getColor('globalUiCoolGray800')}
          margin={{ top: scaleHeight(2) }}
        >
          {props.title}
        </LumetraText>
        <LumetraText variant="body3Regular" color={getColor('globalUiCoolGray600')}>
          {props.description}
        </LumetraText>
        {buttonTitle && onButtonPress && (
          <LumetraClickableLabel
            title={buttonTitle}
            color={getColor('habitGreen100')}
            TailIcon={Arrow}
            alignSelf="flex-start"
            onPress={onButtonPress}
          />
        )}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  box: {
    flexDirection: 'row',
    alignItems: 'flex-start',
    gap: scaleWidth(8),
    padding: scaleWidth(16),
    borderRadius: scaleWidth(13),
  },
  texts: { flex: 1, gap: scaleHeight(8) },
  disabled: { opacity: 0.5, pointerEvents: 'none' },
});
