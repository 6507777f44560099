/*
 * Checks which addresses count as a survey, and that the generated script hands an address on
 * unchanged. For the latter the script really runs, in a context with stubs that record what is
 * opened.
 */
import { runInNewContext } from 'node:vm';

import { expect, it } from 'vitest';

import { isSurveyAddress, surveyScriptFor } from './surveyPage';

it.each([
  ['https://forms.example/to/abc?user=1', true],
  ['http://localhost:8080/survey', true],
  ['http://[::1]', true],
  ['http://forms.example/', false],
  ['http://localhost.evil.example/', false],
  ['http://localhost:80@evil.example/', false],
  ['javascript:alert(1)//https://forms.example', false],
  ['', false],
])('%s may be opened as a survey: %s', (address, expected) => {
  expect(isSurveyAddress(address)).toBe(expected);
});

it.each([`");hacked();("`, `');hacked();('`, '\\");hacked();//', '</script><!--', '\n\u2028${hacked()}'])(
  'an address that ends in %j reaches the survey service as it is',
  (ending) => {
    const address = `https://forms.example/${ending}`;
    const script = surveyScriptFor(address);
    const opened: string[] = [];
    runInNewContext(script, {
      window: { typeformEmbed: { makePopup: (url: string) => ({ open: () => opened.push(url) }) } },
      document: { head: { appendChild: () => ({}) }, createElement: () => ({}) },
    });
    expect(opened).toEqual([address]);
    // Without any `<`, the script holds neither a closing script tag nor the start of an HTML
    // comment.
    expect(script).not.toContain('<');
  },
);
