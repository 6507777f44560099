import { useEffect, useEffectEvent, useImperativeHandle, useLayoutEffect, useRef, useState } from 'react';
import { View } from 'react-native';

import { heightIn, isFromSource, scriptElement, scriptFor, withoutOwnScripts } from './bridge';
import type { WebViewProps } from './types';

export { isSafeLink } from './bridge';
export type { WebViewProps, WebViewRef, WebViewSource } from './types';

/** A page keeps its origin, which its storage and the check of its messages need. It can't navigate the app. */
const PAGE_SANDBOX =
  'allow-scripts allow-same-origin allow-forms allow-popups allow-popups-to-escape-sandbox';
const DOCUMENT_SANDBOX = 'allow-scripts';
/** Without "allow-same-origin", which would give the document's scripts the origin of the app. */
const TRUSTED_DOCUMENT_SANDBOX = 'allow-scripts allow-forms allow-popups';
/** Only for screen readers and the page's title. */
const HEADING_STYLE = { position: 'absolute', width: 1, height: 1, overflow: 'hidden' } as const;
const FRAME_STYLE = { position: 'absolute', inset: 0, width: '100%', height: '100%', border: 0 } as const;

const withBridge = (script: string) => `
window.ReactNativeWebView = { postMessage: function (text) { parent.postMessage(text, '*'); } };
addEventListener('click', function (event) { if (event.target.closest('a, area')) event.preventDefault(); }, true);
addEventListener('message', function (message) {
  if (message.source === parent) dispatchEvent(new CustomEvent(message.data.event));
});
addEventListener('DOMContentLoaded', function () { ${script} });`;

/** A `srcdoc` frame inherits the page's content security policy, so its script needs the page's nonce, if there is one. */
const scriptNonce = () =>
  document.querySelector<HTMLScriptElement>('script[nonce]')?.nonce ||
  crypto.getRandomValues(new Uint32Array(4)).join('');

/** An iframe fires `load` also for a failed load, so the page is requested separately. */
async function isReachable(uri: string): Promise<boolean> {
  try {
    const response = await fetch(uri, { method: 'HEAD', mode: 'no-cors' });
    return response.ok || response.type === 'opaque';
  } catch {
    return false;
  }
}

/**
 * Shows web content inside the app, in a sandboxed frame.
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
  const frame = useRef<HTMLIFrameElement>(null);
  const [height, setHeight] = useState(1);
  const [nonce] = useState(scriptNonce);
  const uri = 'uri' in source ? new URL(source.uri, location.href).href : undefined;
  const script = withBridge(scriptFor(injectedScript, fitsContent));
  const isTrusted = 'html' in source && source.isTrusted;
  const html =
    'html' in source
      ? isTrusted
        ? source.html.replace(/<script\b/g, `<script nonce="${nonce}"`) + scriptElement(script, nonce)
        : withoutOwnScripts(source.html, { nonce, script })
      : undefined;
  const documentSandbox = isTrusted ? TRUSTED_DOCUMENT_SANDBOX : DOCUMENT_SANDBOX;

  useImperativeHandle(ref, () => ({
    sendEvent: (name) => frame.current?.contentWindow?.postMessage({ event: name }, uri ?? '*'),
  }));

  const receive = useEffectEvent(({ source: sender, origin, data }: MessageEvent<unknown>) => {
    if (sender !== frame.current?.contentWindow || typeof data !== 'string') return;
    if (!isFromSource(origin, uri)) return;
    const contentHeight = heightIn(data);
    if (contentHeight === undefined) return onMessage?.(data);
    setHeight(contentHeight);
    onContentHeight?.(contentHeight);
  });
  // An effect may run so late that Safari has loaded the frame, and its height has been reported already.
  useLayoutEffect(() => {
    const listener = (message: MessageEvent<unknown>) => receive(message);
    window.addEventListener('message', listener);
    return () => window.removeEventListener('message', listener);
  }, []);

  const fail = useEffectEvent(() => onError?.());
  useEffect(() => {
    if (uri === undefined) return;
    let isStale = false;
    void isReachable(uri).then((isThere) => isThere || isStale || fail());
    return () => {
      isStale = true;
    };
  }, [uri]);

  return (
    <View style={[style, fitsContent && { height }]}>
      {/* The headings of another page do not count as those of the screen. */}
      {uri !== undefined && <h1 style={HEADING_STYLE}>{title}</h1>}
      <iframe
        // Changing the source of a frame would add an entry to the browser's history.
        key={uri ?? html}
        ref={frame}
        title={title}
        src={uri}
        srcDoc={html}
        sandbox={uri === undefined ? documentSandbox : PAGE_SANDBOX}
        scrolling={fitsContent ? 'no' : undefined}
        onLoad={() => onLoadEnd?.()}
        style={FRAME_STYLE}
      />
    </View>
  );
}
