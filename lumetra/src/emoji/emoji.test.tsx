import { renderToStaticMarkup } from 'react-dom/server';
import { expect, it } from 'vitest';

import { LumetraEmojiIcon, LumetraEmojis } from './index';

it('shows one picture for both spellings of high voltage', () => {
  expect(LumetraEmojis.hightVoltage).toBeDefined();
  expect(LumetraEmojis.hightVoltage).toBe(LumetraEmojis.highVoltage);
});

it.each(['nausea', 'HighVoltage', 'constructor', '__proto__', ''])('has no picture for "%s"', (key) => {
  expect(LumetraEmojis[key]).toBeUndefined();
});

it('keeps the place of a missing picture', () => {
  expect(renderToStaticMarkup(<LumetraEmojiIcon emoji={LumetraEmojis.nausea} size="massive" />)).toContain(
    'width:48px;height:48px',
  );
});
