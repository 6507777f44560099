const escape = (text: string) => text.replace(/[&<>"']/g, (character) => `&#${character.charCodeAt(0)};`);

const form = (code: string) => `
<form method="post">
  <input type="hidden" name="code" value="${escape(code)}">
  <label>New password
    <input type="password" name="password" minlength="6" maxlength="200" required autofocus autocomplete="new-password">
  </label>
  <button>Save</button>
</form>`;

const STATES = {
  ask: { title: 'Choose a new password', text: 'It must have at least 6 characters.' },
  done: { title: 'Your new password is saved', text: 'Open Orlenta and sign in with it.' },
  expired: {
    title: 'This link has expired',
    text: 'Ask for a new one in Orlenta, under “Forgot password?”.',
  },
};

/** The page behind the link of a password mail. It needs no script, so it works in every browser. */
export function resetPage(state: keyof typeof STATES, code = ''): string {
  const { title, text } = STATES[state];
  return `<!doctype html>
<html lang="en">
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
<p>${text}</p>${state === 'ask' ? form(code) : ''}
</html>`;
}
