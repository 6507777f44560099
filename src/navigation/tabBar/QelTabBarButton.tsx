import { type LumetraIcon, LumetraText, LumetraTouchable, scaleHeight, scaleWidth } from '@orlenta/lumetra';
import type { Ref } from 'react';
import { Platform, StyleSheet, View } from 'react-native';

import { useTypedLumetraTheme } from '#/hooks';

/** Content of the tab screens keeps clear of the bar by this height. In a low window, icon and name still fit in. */
export const TAB_BAR_HEIGHT = Math.max(scaleHeight(52), scaleWidth(40));

interface QelTabBarButtonProps {
  ref?: Ref<View>;
  Icon: LumetraIcon;
  label: string;
  isFocused: boolean;
  onPress: () => void;
  onLongPress: () => void;
}

export function QelTabBarButton({ ref, Icon, label, isFocused, onPress, onLongPress }: QelTabBarButtonProps) {
  const { themeValueProvider } = useTypedLumetraTheme();
  const color = themeValueProvider.getColor(isFocused ? 'primaryColor' : 'globalUiCoolGray400');
  return (
    <LumetraTouchable
      ref={ref}
      role="tab"
      // VoiceOver does not know tabs by their role. It reads the buttons of a tab bar as tabs.
      accessibilityRole={Platform.OS === 'ios' ? 'button' : 'tab'}
      aria-selected={isFocused}
      aria-label={label}
      opacity={1}
      onPress={onPress}
      onLongPress={onLongPress}
      style={styles.button}
    >
      <View style={styles.icon}>
        <Icon size="default" color={color} />
      </View>
      <View style={styles.label}>
        <LumetraText
          variant="captionMiniBold"
          color={color}
          textAlign="center"
          alignSelf="center"
          numberOfLines={1}
          adjustsFontSizeToFit
        >
          {label}
        </LumetraText>
      </View>
    </LumetraTouchable>
  );
}

const styles = StyleSheet.create({
  button: {
    flex: 1,
    height: TAB_BAR_HEIGHT,
    justifyContent: 'flex-end',
    // Further out, the focus rings of the outer tabs would leave the screen.
    outlineOffset: -2,
  },
  icon: { alignSelf: 'center' },
  // A long name may reach over the edges of its tab.
  label: { marginTop: scaleHeight(2), marginHorizontal: -scaleWidth(2) },
});
