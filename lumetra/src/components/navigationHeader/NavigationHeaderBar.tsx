import type { ReactNode } from 'react';
import { Platform, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { IcCircularChevronLeft } from '../../icons';
import { LumetraPressable, LumetraText } from '../../primitives';
import { useLumetraTheme } from '../../provider';
import { scaleWidth } from '../../scaling';
import type { LumetraThemeValueProvider } from '../../theme';
import { useToastsBelowHeader } from '../../toaster/toastPlace';
import { useControlName } from '../controlName';
import { HeaderFade } from './HeaderFade';

export interface NavigationHeaderButton {
  icon?: ReactNode;
  onPress?: () => void;
  testID?: string;
  /** The button's screen-reader label. */
  accessibilityLabel?: string;
}

/** The navigation options that the header reads. */
export interface NavigationHeaderOptions {
  /** Used when it is a text that is not empty; elements are ignored. */
  headerTitle?: unknown;
  /** Used when there is no `headerTitle`. */
  title?: string;
  /** Icon buttons at the end of the bar. */
  rightButtons?: readonly (NavigationHeaderButton | null | undefined)[];
}

interface NavigationHeaderBarProps {
  options?: NavigationHeaderOptions;
  /** Absent: no back button. */
  onBackPress?: () => void;
}

/** The bar is too low for a comfortable touch target. */
const HIT_SLOP = { top: scaleWidth(8), bottom: scaleWidth(8) };

const designer = (theme: LumetraThemeValueProvider) => ({
  background: theme.getColor('navigationHeaderBackgroundColor'),
  // On Android the elevation draws the shadow.
  shadow: Platform.OS === 'android' ? undefined : theme.getColor('navigationHeaderShadowColor'),
  title: theme.getColor('navigationHeaderTitleColor'),
  chevron: theme.getColor('navigationBackButtonColor'),
});

function titleOf(options?: NavigationHeaderOptions): string | undefined {
  const { headerTitle, title } = options ?? {};
  return (typeof headerTitle === 'string' && headerTitle) || title;
}

export function NavigationHeaderBar({ options, onBackPress }: NavigationHeaderBarProps) {
  const { themeValueProvider } = useLumetraTheme();
  // Without a status bar above it, as in a browser, the back button would touch the edge.
  const top = Math.max(useSafeAreaInsets().top, scaleWidth(8));
  const nameOf = useControlName();
  const colors = designer(themeValueProvider);
  const title = titleOf(options);
  useToastsBelowHeader('screen');

  return (
    <View
      testID="outerContainer"
      style={[
        styles.bar,
        { height: top + scaleWidth(40), paddingTop: top, backgroundColor: colors.background },
        { shadowColor: colors.shadow },
      ]}
    >
      <HeaderFade color={colors.background} />
      <View style={styles.row}>
        {!!title && (
          <View role="heading">
            <LumetraText variant="body1SemiBold" color={colors.title} alignSelf="center" textAlign="center">
              {title}
            </LumetraText>
          </View>
        )}
        {onBackPress && (
          <LumetraPressable
            testID="QelTopBarBackButton"
            accessibilityLabel={nameOf('back')}
            hitSlop={HIT_SLOP}
            onPress={onBackPress}
            style={styles.backButton}
          >
            <IcCircularChevronLeft size="large" color={colors.chevron} />
          </LumetraPressable>
        )}
        <View style={styles.rightButtons}>
          {options?.rightButtons?.map(
            (button, index) =>
              button?.icon && (
                <LumetraPressable
                  key={index}
                  testID={button.testID}
                  accessibilityRole="button"
                  accessibilityLabel={button.accessibilityLabel}
                  hitSlop={HIT_SLOP}
                  onPress={button.onPress}
                  style={styles.rightButton}
                >
                  {button.icon}
                </LumetraPressable>
              ),
          )}
        </View>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  bar: {
    width: '100%',
    shadowOffset: { width: 0, height: 1 },
    shadowRadius: scaleWidth(4),
    shadowOpacity: 1,
    elevation: 2,
  },
  row: { height: scaleWidth(32), marginBottom: scaleWidth(8), justifyContent: 'center' },
  backButton: {
    position: 'absolute',
    start: 0,
    width: scaleWidth(68),
    paddingStart: scaleWidth(24),
    // Further out, the focus ring would leave the screen.
    outlineOffset: -2,
  },
  rightButtons: {
    position: 'absolute',
    end: 0,
    width: scaleWidth(88),
    height: '100%',
    paddingEnd: scaleWidth(24),
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'flex-end',
    pointerEvents: 'box-none',
  },
  rightButton: { paddingStart: scaleWidth(16) },
});
