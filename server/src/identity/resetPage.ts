import { textsFor } from '../texts/texts';

const RIGHT_TO_LEFT_LANGUAGES = ['ar', 'he'];

const escape = (text: string) => text.replace(/[&<>"']/g, (character) => `&#${character.charCodeAt(0)};`);

/** The page behind the link of a password mail. It needs no script, so it works in every browser. */
export function resetPage(state: 'ask' | 'done' | 'expired', language: string, code = ''): string {
  const texts = textsFor(language).passwordReset;
  const title = escape(texts[`${state}Title`]);
  // The form has no action, so it is posted to the page's own address, which carries the language.
  const form = `
<form method="post">
  <input type="hidden" name="code" value="${escape(code)}">
  <label>${escape(texts.passwordLabel)}
    <input type="password" name="password" minlength="6" maxlength="200" required autofocus autocomplete="new-password">
  </label>
  <button>${escape(texts.saveButton)}</button>
</form>`;
  return `<!doctype html>
<html lang="${language}" dir="${RIGHT_TO_LEFT_LANGUAGES.includes(language) ? 'rtl' : 'ltr'}">
<meta charset="utf-8">
<meta name="viewport" content="width=device-width">
<title>${title} · Orlenta</title>
<style>
  body { font: 17px/1.5 system-ui, sans-serif; max-width: 22rem; margin: 15vh auto; padding: 0 1.5rem; color: #333 }
  h1 { font-size: 1.5rem; line-height: 1.25 }
  input, button { font: inherit; box-sizing: border-box; width: 100%; padding: .75rem 1rem; border-radius: 1rem }
  input { margin: .25rem 0 1rem; border: 1px solid #bbb }
  button { border: 0; background: #58cc02; font-weight: 600; cursor: pointer }
</style>
<h1>${title}</h1>
<p>${escape(texts[`${state}Text`])}</p>${state === 'ask' ? form : ''}
</html>`;
}
