import {
  IcCircularClose,
  LumetraStatusBar,
  scaleHeight,
  scaleWidth,
  useControlName,
  useToastsBelowHeader,
} from '@orlenta/lumetra';
import { WebView, type WebViewRef } from '@orlenta/platform';
import { useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, { FadeOut } from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { LeaveScreen } from '#/components/LeaveScreen';
import { LoadingView } from '#/components/LoadingView';
import { RetryView } from '#/components/QueryStates';
import { IS_ANDROID } from '#/constants/AppConstantsIndex';
import { useQelNavigation, useTypedLumetraTheme } from '#/hooks';

import { RoundButton } from '../components/RoundButton';
import { useQuizScreen } from './useQuizScreen';

/** A quiz is a web page. Until it shows, and when it can't, a cover with a close button lies over it. */
export default function QuizWebViewScreen() {
  const nameOf = useControlName();
  const navigation = useQelNavigation();
  const insets = useSafeAreaInsets();
  useToastsBelowHeader('screen');
  const backgroundColor = useTypedLumetraTheme().themeValueProvider.getColor('globalUiOpacityWhite');
  const webView = useRef<WebViewRef>(null);
  const { isMissing, page, isPageShown, hasFailed, errorMessage, retry, ...pageEvents } =
    useQuizScreen(webView);
  // In browsers a view fades out where it was when it got the animation, and the screen scales up as it enters.
  const [hasEntered, setHasEntered] = useState(false);
  useEffect(() => navigation.addListener('transitionEnd', () => setHasEntered(true)), [navigation]);
  if (isMissing) return <LeaveScreen />;

  return (
    <View
      style={[
        styles.fill,
        { backgroundColor, paddingTop: insets.top, paddingBottom: IS_ANDROID ? insets.bottom : 0 },
      ]}
    >
      <LumetraStatusBar />
      {page && (
        <WebView
          ref={webView}
          source={{ uri: page.uri }}
          title={page.title}
          {...pageEvents}
          style={styles.fill}
        />
      )}
      {!isPageShown && (
        <Animated.View exiting={hasEntered ? FadeOut : undefined} style={[styles.cover, { backgroundColor }]}>
          {hasFailed ? <RetryView text={errorMessage} onRetry={retry} /> : <LoadingView />}
          <View style={[styles.close, { top: insets.top + scaleHeight(16) }]}>
            <RoundButton Icon={IcCircularClose} label={nameOf('close')} onPress={navigation.goBack} />
          </View>
        </Animated.View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  cover: { ...StyleSheet.absoluteFill, justifyContent: 'center' },
  close: { position: 'absolute', end: scaleWidth(24) },
});
