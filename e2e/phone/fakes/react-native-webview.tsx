import { type Ref, useEffect, useImperativeHandle } from 'react';
import { View } from 'react-native';
import type { WebViewProps } from 'react-native-webview';

/** The web view that was drawn last, and the scripts that the app injected into any. */
export const webView: { props?: WebViewProps; injected: string[] } = { injected: [] };

/** Loads nothing, and reports that at once. */
export default function WebView({ ref, ...props }: WebViewProps & { ref?: Ref<unknown> }) {
  webView.props = props;
  useImperativeHandle(ref, () => ({ injectJavaScript: (script: string) => webView.injected.push(script) }));
  useEffect(() => webView.props?.onLoadEnd?.({} as never), []);
  return <View />;
}
