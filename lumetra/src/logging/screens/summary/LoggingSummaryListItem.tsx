import { StyleSheet, View } from 'react-native';

import { useService } from '../../../container';
import { type LumetraEmoji, LumetraEmojiIcon } from '../../../emoji';
import { IcCircularChevronRight, IcCircularPlus } from '../../../icons';
import {
  type LumetraMargin,
  LumetraStyleFormatter,
  LumetraText,
  LumetraTouchable,
} from '../../../primitives';
import { useLocalization, useLumetraTheme } from '../../../provider';
import { scaleHeight, scaleWidth } from '../../../scaling';

interface LoggingSummaryListItemProps {
  label: string;
  emojis?: readonly LumetraEmoji[];
  /** Shown in place of the pictures. */
  suffix?: string;
  /** Masks the value in screen recordings. */
  hasSensitiveSuffix?: boolean;
  disabled?: boolean;
  margin?: LumetraMargin;
  onPress: () => void;
}

const MAX_EMOJIS = 3;

export function LoggingSummaryListItem(props: LoggingSummaryListItemProps) {
  const { label, emojis = [], suffix, hasSensitiveSuffix, disabled = false, margin, onPress } = props;
  const { localize, localizeNum } = useLocalization();
  const { themeValueProvider } = useLumetraTheme();
  const recorder = useService('IThirdPartyScreenRecorder');

  const shown = suffix ? [] : emojis.slice(0, MAX_EMOJIS);
  const more = emojis.length - MAX_EMOJIS;
  const text =
    suffix || (more > 0 && localize('calendarScreen_dayDetail_moreSign_text', [localizeNum(more)]));
  const Icon = suffix || shown.length > 0 ? IcCircularChevronRight : IcCircularPlus;
  const textColor = themeValueProvider.getColor(disabled ? 'globalUiCoolGray200' : 'globalUiCoolGray300');

  return (
    <LumetraTouchable
      opacity={1}
      disabled={disabled}
      onPress={onPress}
      style={[styles.row, LumetraStyleFormatter.formatMargin(margin)]}
    >
      <View style={styles.label}>
        <LumetraText variant="body1Regular" color={disabled ? textColor : undefined}>
          {label}
        </LumetraText>
      </View>
      <View
        ref={(view) => void (view && hasSensitiveSuffix && recorder.occludeSensitiveView(view))}
        style={styles.value}
      >
        {shown.map((emoji, index) => (
          <LumetraEmojiIcon key={index} emoji={emoji} style={disabled && styles.faded} />
        ))}
        {!!text && (
          <LumetraText variant="body1Regular" color={textColor}>
            {text}
          </LumetraText>
        )}
        {!disabled && <Icon color={themeValueProvider.getColor('textColor')} />}
      </View>
    </LumetraTouchable>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', paddingVertical: scaleHeight(20) },
  label: { flex: 1 },
  value: { flexDirection: 'row', alignItems: 'center', gap: scaleWidth(4) },
  faded: { opacity: 0.3 },
});
