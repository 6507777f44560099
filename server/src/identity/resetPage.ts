import { textsFor } from '../texts/texts';
import { escapeHtml, pageWithLogo } from '../web/plainPage';

/**
 * A second press would send the form again, and its answer, that the link has ended, would replace the first one. The
 * button works again after a while, in case the person has stopped the request.
 */
export const SEND_ONCE = `const [form] = document.forms, button = form.querySelector('button');
form.onsubmit = () => { button.disabled = true; setTimeout(() => { button.disabled = false }, 10000) };`;

/** The page behind the link of a password mail. */
export function resetPage(state: 'ask' | 'done' | 'expired', language: string, code = ''): string {
  const texts = textsFor(language).passwordReset;
  const text = escapeHtml(texts[`${state}Text`]);
  // The form has no action, so it is posted to the page's own address, which carries the language.
  const form = `
<p>${text}</p>
<form method="post">
  <input type="hidden" name="code" value="${escapeHtml(code)}">
  <label>${escapeHtml(texts.passwordLabel)}
    <input type="password" name="password" minlength="6" maxlength="200" required autofocus autocomplete="new-password">
  </label>
  <button>${escapeHtml(texts.saveButton)}</button>
</form>
<script>${SEND_ONCE}</script>`;
  const body = state === 'ask' ? form : `<p><a href="/">${text}</a></p>`;
  return pageWithLogo(language, texts[`${state}Title`], body);
}
