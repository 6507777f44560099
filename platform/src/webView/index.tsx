import { lazy, Suspense, useImperativeHandle, useRef, useState } from 'react';
import { Platform, StyleSheet, View } from 'react-native';
import type NativeWebViewType from 'react-native-webview';

import { openLink } from '../links';
import {
  heightIn,
  isFromSource,
  isSafeLink,
  isSameOrigin,
  mayDocumentLoad,
  scriptFor,
  withoutOwnScripts,
} from './bridge';
import type { WebViewProps } from './types';

export { isSafeLink } from './bridge';
export type { WebViewProps, WebViewRef, WebViewSource } from './types';

const NativeWebView = lazy(() => import('react-native-webview'));

/**
 * Shows web content inside the app.
 *
 * @example
 * <WebView source={{ uri }} title={title} onMessage={handleMessage} onError={showRetry} style={styles.page} />
 */
export function WebView({
  source,
  title,
  ref,
  injectedScript,
  fitsContent = false,
  onContentHeight,
  onMessage,
  onLoadEnd,
  onError,
  style,
}: WebViewProps) {
  const view = useRef<NativeWebViewType>(null);
  // An empty view is never laid out, so it would never report its height.
  const [height, setHeight] = useState(1);
  const uri = 'uri' in source ? source.uri : undefined;
  const isTrusted = 'html' in source && !!source.isTrusted;

  useImperativeHandle(ref, () => ({
    sendEvent: (name) =>
      view.current?.injectJavaScript(`window.dispatchEvent(new CustomEvent(${JSON.stringify(name)})); true;`),
  }));

  return (
    <View style={[style, fitsContent && { height }]} renderToHardwareTextureAndroid>
      <Suspense>
        <NativeWebView
          ref={view}
          source={
            'uri' in source ? source : { html: isTrusted ? source.html : withoutOwnScripts(source.html) }
          }
          accessibilityLabel={title}
          // The library hands every address outside this list to the system, whatever its scheme.
          originWhitelist={['*']}
          onShouldStartLoadWithRequest={({ url, isTopFrame }) => {
            if (uri === undefined) return mayDocumentLoad({ url, isTopFrame }, isTrusted);
            if (isTopFrame === false || url === 'about:blank' || isSameOrigin(url, uri)) return true;
            if (isSafeLink(url)) openLink(url).catch(() => undefined);
            return false;
          }}
          setSupportMultipleWindows={false}
          injectedJavaScript={`${scriptFor(injectedScript, fitsContent)}\ntrue;`}
          onMessage={({ nativeEvent: { url, data } }) => {
            if (!isFromSource(url, uri)) return;
            const contentHeight = heightIn(data);
            if (contentHeight === undefined) return onMessage?.(data);
            setHeight(contentHeight);
            onContentHeight?.(contentHeight);
          }}
          onLoadEnd={() => onLoadEnd?.()}
          onError={() => onError?.()}
          onHttpError={() => onError?.()}
          domStorageEnabled
          sharedCookiesEnabled={isTrusted}
          cacheEnabled={uri !== undefined}
          cacheMode={uri === undefined ? 'LOAD_NO_CACHE' : 'LOAD_DEFAULT'}
          webviewDebuggingEnabled={false}
          bounces={false}
          overScrollMode="never"
          scrollEnabled={!fitsContent}
          showsVerticalScrollIndicator={!fitsContent}
          showsHorizontalScrollIndicator={false}
          // A hardware layer can't be taller than the largest texture, which long content is.
          androidLayerType={fitsContent ? 'none' : 'hardware'}
          style={styles.page}
        />
      </Suspense>
    </View>
  );
}

const styles = StyleSheet.create({
  // A fully opaque web view crashes some Android versions during screen transitions.
  page: { backgroundColor: 'transparent', opacity: Platform.OS === 'android' ? 0.99 : 1 },
});
