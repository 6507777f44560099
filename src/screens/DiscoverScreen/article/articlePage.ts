import { isSafeLink } from '@orlenta/platform';

enum WebViewAction {
  HyperlinkClick = 'HyperlinkClick',
}

/** Hands every tapped link to the app instead of following it. */
export const LINK_SCRIPT = `document.body.addEventListener('click', function (event) {
  var anchor = event.target.closest('a');
  if (!anchor) return;
  event.stopPropagation();
  event.preventDefault();
  window.ReactNativeWebView.postMessage(
    JSON.stringify({ action: '${WebViewAction.HyperlinkClick}', payload: anchor.href })
  );
});`;

/** Adds the app's fonts. A style sheet in the markup would keep the text hidden until it has loaded. */
export const fontsScript = (styleSheetUrl: string) => `var fonts = document.createElement('link');
fonts.rel = 'stylesheet';
fonts.href = ${JSON.stringify(styleSheetUrl)};
document.head.appendChild(fonts);`;

/** The address in a message of the page, if it is one that an article may open. */
export function linkIn(message: string): string | undefined {
  try {
    const { action, payload } = JSON.parse(message);
    return action === WebViewAction.HyperlinkClick && typeof payload === 'string' && isSafeLink(payload)
      ? payload
      : undefined;
  } catch {
    return undefined;
  }
}

interface PageLook {
  language: string;
  isRTL: boolean;
  color: string;
  fontSize: number;
  lineHeight: number;
  sideMargin: number;
}

/** The document around an article's HTML. */
export const articlePage = (
  content: string,
  look: PageLook,
) => `<html lang="${look.language}" dir="${look.isRTL ? 'rtl' : 'ltr'}">
<head>
<meta name="viewport" content="width=device-width, initial-scale=1">
<meta http-equiv="content-type" content="text/html; charset=utf-8">
<style>
  body {
    touch-action: pan-y; margin: 0; padding: 0; color: ${look.color}; overflow-wrap: break-word;
    font: ${look.fontSize}px/${look.lineHeight}px Inter, Almarai, system-ui, sans-serif;
    -webkit-text-size-adjust: none;
  }
  h2 { margin: 1.5em 0 0.5em; font-size: 1.25em; line-height: 1.3; }
  ol, ul { padding-inline-start: 1.4em; }
  ol:lang(ar) { list-style-type: arabic-indic; }
  li { margin: 0.5em 0; }
  img {
    height: unset !important; max-width: 100% !important; max-height: 100% !important;
    object-fit: contain !important; margin: 0 !important;
  }
  .content-container { margin: -1em ${look.sideMargin}px; display: flow-root; }
</style>
</head>
<body><div class="content-container">${content}</div></body>
</html>`;
