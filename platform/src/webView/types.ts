import type { Ref } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';

/**
 * A page at an absolute address, or a document given as text. A document runs no script of its own and can't
 * navigate; a page can't leave its origin on phones, where links to other origins open outside the app.
 */
export type WebViewSource =
  | { uri: string }
  | {
      html: string;
      /**
       * For a document that the app wrote itself, never for downloaded or typed text: all its scripts run, it may load
       * frames, and on phones it shares the system's cookies. In a browser it has no access to the app's origin.
       */
      isTrusted?: boolean;
    };

export interface WebViewRef {
  /**
   * Dispatches a window event without details inside the page. A browser can't reach into a page of another
   * origin, so there the page gets the message `{ event: name }` from its parent window instead.
   */
  sendEvent(name: string): void;
}

export interface WebViewProps {
  source: WebViewSource;
  /** The name that a screen reader announces. */
  title: string;
  ref?: Ref<WebViewRef>;
  /**
   * Runs once the content is there and may call `window.ReactNativeWebView.postMessage(text)`.
   * In a browser it runs in `html` sources only.
   */
  injectedScript?: string;
  /** Makes the view as tall as its `html` source, so that a scroll view around it does the scrolling. */
  fitsContent?: boolean;
  /** With `fitsContent`: the content has been measured, or its height has changed. */
  onContentHeight?: (height: number) => void;
  /**
   * A text posted by the source, through `window.ReactNativeWebView.postMessage` or, in a browser,
   * `parent.postMessage`. Messages from any other origin are dropped.
   */
  onMessage?: (text: string) => void;
  /** Loading has ended, with or without success. */
  onLoadEnd?: () => void;
  /** The page can't be reached or answered with an error status. A browser sees the status on its own origin only. */
  onError?: () => void;
  style?: StyleProp<ViewStyle>;
}
