import {
  arrowKeys,
  LumetraButton,
  LumetraContainer,
  LumetraModalHeader,
  LumetraStatusBar,
  scaleHeight,
  scaleWidth,
  useLocalization,
} from '@orlenta/lumetra';
import { useRef } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { AppAnimations } from '#/assets/animations/AppAnimations';
import { sized } from '#/assets/animations/sized';
import { BottomBar } from '#/components/BottomBar';
import { SkeletonAnimation } from '#/components/SkeletonAnimation';

import { THEME_ROW_HEIGHT, ThemeCard } from './ThemeCard';
import { useChangeThemeScreen } from './useChangeThemeScreen';

const SKELETON = sized(375, 878, AppAnimations.changeThemeSkeleton);

export default function ChangeThemeScreen() {
  const { localize } = useLocalization();
  const { themes, selectedId, isPreloading, isSaving, select, save, close } = useChangeThemeScreen();
  const title = localize('changeTheme_title_text');

  const scrollView = useRef<ScrollView>(null);
  const hasScrolled = useRef(false);
  const scrollToSelected = () => {
    if (hasScrolled.current) return;
    hasScrolled.current = true;
    const row = Math.floor(themes.findIndex(({ id }) => id === selectedId) / 2);
    // The row before it stays in view.
    if (row > 1) scrollView.current?.scrollTo({ y: (row - 1) * THEME_ROW_HEIGHT, animated: false });
  };

  return (
    <LumetraContainer style={styles.screen}>
      <LumetraStatusBar barStyle="light-content" />
      <LumetraModalHeader title={title} onBackPress={close} />
      {isPreloading ? (
        <SkeletonAnimation animation={SKELETON} />
      ) : (
        <>
          <ScrollView
            ref={scrollView}
            scrollEnabled={!isSaving}
            showsVerticalScrollIndicator={false}
            onContentSizeChange={scrollToSelected}
          >
            <View
              role="radiogroup"
              aria-label={title}
              {...arrowKeys({ isChoosing: false })}
              style={styles.grid}
            >
              {themes.map((theme, index) => (
                <ThemeCard
                  key={theme.id}
                  item={theme}
                  index={index}
                  isSelected={theme.id === selectedId}
                  onThemeCardPress={select}
                />
              ))}
            </View>
          </ScrollView>
          <BottomBar>
            <LumetraButton
              size="large"
              title={localize('accountSection_saveButton_text')}
              loading={isSaving}
              onPress={save}
            />
          </BottomBar>
        </>
      )}
    </LumetraContainer>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1 },
  grid: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    // Two cards and their gap are one unit wider than the space between two insets of 24.
    paddingStart: scaleWidth(23.5),
    paddingTop: scaleHeight(18),
    paddingBottom: scaleHeight(12),
  },
});
