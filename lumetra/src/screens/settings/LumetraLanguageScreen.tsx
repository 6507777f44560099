import { Fragment, useRef, useState } from 'react';
import { type LayoutChangeEvent, ScrollView, StyleSheet, View } from 'react-native';

import { LumetraButton } from '../../components/button';
import { arrowKeys } from '../../components/choice';
import { LumetraDivider } from '../../components/divider';
import { VerticalGradient } from '../../components/gradientFill/VerticalGradient';
import { LumetraSelectionListItem } from '../../components/selectionListItem';
import { useService } from '../../container/LumetraDependencyContainer';
import { useScreenBottomDistance } from '../../hooks/useScreenBottomDistance';
import { useLocalization, useLumetraTheme } from '../../provider';
import { SCREEN_HEIGHT, scaleHeight, scaleWidth } from '../../scaling';
import { LumetraColorEditor } from '../../utilities/LumetraColorEditor';
import { useRequest } from '../parts/useRequest';

const NATIVE_NAMES: Record<string, string> = {
  ar: 'العربية',
  de: 'Deutsch',
  en: 'English',
  es: 'Español',
  fr: 'Français',
  he: 'עִברִית',
  id: 'Bahasa Indonesia',
  it: 'Italiano',
  ja: '日本語',
  pt: 'Português',
  ru: 'Русский',
  tr: 'Türkçe',
};

export interface LumetraLanguageScreenProps {
  /** Language codes, one row each. */
  languages: readonly string[];
  /** The language has been saved and is in use. If the writing direction changed, the app is restarting. */
  onLanguageChange?: (language: string) => void;
}

/** Lets the user choose a language. The app changes to it only after the server has stored it. */
export function LumetraLanguageScreen({ languages, onLanguageChange }: LumetraLanguageScreenProps) {
  const identityApi = useService('IdentityApiService');
  const { localize, languageTag, setLanguage } = useLocalization();
  const { themeValueProvider } = useLumetraTheme();
  const paddingBottom = useScreenBottomDistance();
  const { send, isLoading } = useRequest();
  const [chosen, setChosen] = useState(languageTag);
  const list = useRef<ScrollView>(null);
  const hasScrolled = useRef(false);
  const backgroundColor = themeValueProvider.getColor('languageScreenButtonContainerColor');

  const change = async () => {
    const response = await identityApi.changeLanguage({ language: chosen });
    if (!response.isSuccessful) return response;
    // The language's texts are downloaded now, which can fail.
    return setLanguage(chosen).then(
      () => response,
      () => ({ isSuccessful: false }),
    );
  };
  const save = async () => {
    if (await send(change)) onLanguageChange?.(chosen);
  };

  /** The rows are equally high. */
  const showChosen = ({ nativeEvent }: LayoutChangeEvent) => {
    if (hasScrolled.current) return;
    hasScrolled.current = true;
    const { height } = nativeEvent.layout;
    const y = (height * languages.indexOf(chosen)) / languages.length - SCREEN_HEIGHT / 3;
    list.current?.scrollTo({ y: Math.max(y, 0), animated: false });
  };

  return (
    <View style={styles.screen}>
      <ScrollView ref={list} showsVerticalScrollIndicator={false} contentContainerStyle={styles.list}>
        <View
          role="radiogroup"
          aria-label={localize('settingsScreen_appSection_language_text')}
          {...arrowKeys()}
          onLayout={showChosen}
        >
          {languages.map((language, index) => (
            <Fragment key={language}>
              {index > 0 && <LumetraDivider />}
              <LumetraSelectionListItem
                type="radiobutton"
                id={language}
                label={NATIVE_NAMES[language] ?? language}
                isSelected={language === chosen}
                onPress={() => isLoading || setChosen(language)}
              />
            </Fragment>
          ))}
        </View>
      </ScrollView>
      <View style={[styles.buttonArea, { backgroundColor, paddingBottom }]}>
        <View style={styles.fade}>
          <VerticalGradient
            stops={[
              [0, LumetraColorEditor.setOpacityForRgba(backgroundColor, 0)],
              [1, backgroundColor],
            ]}
          />
        </View>
        <LumetraButton
          size="large"
          title={localize('global_saveButton_text')}
          loading={isLoading}
          disabled={isLoading || chosen === languageTag}
          onPress={save}
        />
      </View>
    </View>
  );
}

const FADE_HEIGHT = scaleHeight(24);

const styles = StyleSheet.create({
  screen: { flex: 1 },
  list: { paddingHorizontal: scaleWidth(24), paddingBottom: FADE_HEIGHT },
  buttonArea: { paddingHorizontal: scaleWidth(24) },
  fade: {
    position: 'absolute',
    top: -FADE_HEIGHT,
    start: 0,
    end: 0,
    height: FADE_HEIGHT,
    pointerEvents: 'none',
  },
});
