export const FORM_READY = 'onFormReady';
export const FORM_COMPLETED = 'onFormCompleted';

const EMBED_SCRIPT_URL = 'https://embed.typeform.com/embed.js';

export const SURVEY_HTML = `<!doctype html><html><head>
<meta name="viewport" content="width=device-width, initial-scale=1">
<script src="${EMBED_SCRIPT_URL}"></script>
</head><body><div id="typeform-embed"></div></body></html>`;

const ALLOWED_ADDRESS =
  /^(https:\/\/[^/\\?#@\s]+|http:\/\/(localhost|127\.0\.0\.1|\[::1\])(:\d+)?)([/?#]|$)/i;

/** Only https, or plain http on this device. */
export const isSurveyAddress = (address: string): boolean => ALLOWED_ADDRESS.test(address);

/** JSON leaves three characters as they are that can end a script element or, in old engines, a line. */
const toStringLiteral = (text: string) =>
  JSON.stringify(text).replace(
    /[<\u2028\u2029]/g,
    (sign) => `\\u${sign.charCodeAt(0).toString(16).padStart(4, '0')}`,
  );

/** Opens the survey. The pop-up's own close button is hidden by a style rule, because it appears later. */
export const surveyScriptFor = (address: string): string => `
window.typeformEmbed.makePopup(${toStringLiteral(address)}, {
  onReady: function () { window.ReactNativeWebView.postMessage('${FORM_READY}'); },
  onSubmit: function () { window.ReactNativeWebView.postMessage('${FORM_COMPLETED}'); }
}).open();
document.head.appendChild(document.createElement('style')).textContent =
  '[data-qa="close-button-mobile"] { display: none !important; }';
true;`;
