import { StyleSheet, View } from 'react-native';

import { IcSuccess, IcWarning } from '../icons';
import { LumetraText } from '../primitives';
import { useLumetraTheme } from '../provider/ThemeContext';
import { scaleHeight, scaleWidth } from '../scaling';
import type { LumetraColorKey } from '../theme';
import type { StandardToast } from './toastMessages';

interface Look {
  background: LumetraColorKey;
  content: LumetraColorKey;
}

const warning: Look = {
  background: 'toasterWarningBackgroundColor',
  content: 'toasterWarningContentColor',
};

const looks: Partial<Record<string, Look>> = {
  success: { background: 'toasterSuccessBackgroundColor', content: 'toasterSuccessContentColor' },
  error: { background: 'toasterErrorBackgroundColor', content: 'toasterErrorContentColor' },
};

export function StandardToastBox({ type, message }: StandardToast) {
  const { themeValueProvider } = useLumetraTheme();
  const { background, content } = looks[type] ?? warning;
  const Icon = type === 'success' ? IcSuccess : IcWarning;
  const color = themeValueProvider.getColor(content);
  return (
    <View
      testID="toasterInnerContainer"
      style={[styles.box, { backgroundColor: themeValueProvider.getColor(background) }]}
    >
      <View style={styles.icon}>
        <Icon testID="toasterIcon" size="medium" color={color} />
        {/* As high as a line, so that the icon stands beside the first one at every text size. */}
        <LumetraText variant="body2Regular" width={0}>
          {' '}
        </LumetraText>
      </View>
      <LumetraText testID="toasterTextComponent" variant="body2Regular" color={color}>
        {message}
      </LumetraText>
    </View>
  );
}

const styles = StyleSheet.create({
  box: {
    width: scaleWidth(327),
    minHeight: scaleHeight(52),
    justifyContent: 'center',
    paddingVertical: scaleHeight(16),
    paddingStart: scaleWidth(42),
    paddingEnd: scaleWidth(12),
    borderRadius: scaleWidth(10),
  },
  icon: {
    position: 'absolute',
    top: scaleHeight(17),
    start: scaleWidth(12),
    flexDirection: 'row',
    alignItems: 'center',
  },
});
