const HEIGHT_PREFIX = 'webView.height:';

/** Reports once at the start too, because a browser runs no observers in a frame that is out of view. */
const REPORT_HEIGHT = `function reportHeight() {
  var height = Math.ceil(document.documentElement.getBoundingClientRect().height);
  window.ReactNativeWebView.postMessage('${HEIGHT_PREFIX}' + height);
}
reportHeight();
new ResizeObserver(reportHeight).observe(document.documentElement);`;

/** The script that the view injects into its content. */
export const scriptFor = (injectedScript = '', fitsContent = false) =>
  `${injectedScript};\n${fitsContent ? REPORT_HEIGHT : ''}`;

/** The height in a message of the view's own script; undefined for every other message. */
export function heightIn(message: string): number | undefined {
  if (!message.startsWith(HEIGHT_PREFIX)) return undefined;
  const height = Number(message.slice(HEIGHT_PREFIX.length));
  return Number.isFinite(height) && height >= 0 ? height : undefined;
}

export const scriptElement = (script: string, nonce: string) =>
  `<script nonce="${nonce}">${script.replace(/<\/(script)/gi, '<\\/$1')}</script>`;

/**
 * Puts a content security policy in front of a document, where its markup can't undo it.
 * Only the script given here runs.
 */
export function withoutOwnScripts(html: string, allowed?: { nonce: string; script: string }): string {
  const policy = [
    `script-src ${allowed ? `'nonce-${allowed.nonce}'` : "'none'"}`,
    ...['object-src', 'frame-src', 'base-uri', 'form-action'].map((directive) => `${directive} 'none'`),
  ].join('; ');
  const script = allowed ? scriptElement(allowed.script, allowed.nonce) : '';
  // A content security policy can't block a meta refresh, which could replace the document with any page.
  const inert = html.replace(/http-equiv(?!="content-type")/gi, 'http&#45;equiv');
  return `<!doctype html><meta http-equiv="Content-Security-Policy" content="${policy}">${script}${inert}`;
}

/** Scheme, host and port of a web address; undefined for anything else. React Native's URL class is incomplete. */
export function originOf(address: string): string | undefined {
  const [, scheme, host] = /^(https?):\/\/([^/\\?#@]+)(?:[/?#]|$)/.exec(address.toLowerCase()) ?? [];
  return host && `${scheme}://${host.replace(scheme === 'https' ? /:443$/ : /:80$/, '')}`;
}

export function isSameOrigin(address: string, other: string): boolean {
  const origin = originOf(address);
  return origin !== undefined && origin === originOf(other);
}

/** Whether a link found in web content may be handed to the system. */
export const isSafeLink = (address: string) => /^(https?:\/\/|mailto:|tel:)/i.test(address);

/** Whether a document given as text may make this request. Only a trusted one has frames, and only of web pages. */
export function mayDocumentLoad(request: { url: string; isTopFrame?: boolean }, isTrusted: boolean): boolean {
  if (request.url === 'about:blank') return true;
  const isWebPage = originOf(request.url) !== undefined || request.url === 'about:srcdoc';
  return isTrusted && request.isTopFrame === false && isWebPage;
}

/** Whether a message comes from the source itself. A document given as text has no origin, unlike its frames. */
export const isFromSource = (senderAddress: string, uri?: string) =>
  uri === undefined ? originOf(senderAddress) === undefined : isSameOrigin(senderAddress, uri);
