import {
  IcFillColor,
  IcShare,
  type LumetraMargin,
  LumetraStyleFormatter,
  useLocalization,
} from '@orlenta/lumetra';
import { StyleSheet, View } from 'react-native';

import { DiscButton, type DiscButtonSize } from './DiscButton';

interface ButtonContainerProps {
  onThemeChangePress: () => void;
  onSharePress: () => void;
  size?: DiscButtonSize;
  margin?: LumetraMargin;
}

/** The theme button and the share button at the two ends of a row. Touches between them pass through. */
export function MotivationThemeAndShareButtonContainer({ size = 'small', ...props }: ButtonContainerProps) {
  const { localize } = useLocalization();
  const look = { size, color: 'globalUiOpacityLightGray080' } as const;
  const iconSize = size === 'large' ? 'medium' : 'small';
  return (
    <View style={[styles.row, LumetraStyleFormatter.formatMargin(props.margin)]}>
      <DiscButton {...look} label={localize('changeTheme_title_text')} onPress={props.onThemeChangePress}>
        <IcFillColor size={iconSize} />
      </DiscButton>
      <DiscButton {...look} label={localize('motivation_share')} onPress={props.onSharePress}>
        <IcShare size={iconSize} />
      </DiscButton>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', justifyContent: 'space-between', pointerEvents: 'box-none' },
});
