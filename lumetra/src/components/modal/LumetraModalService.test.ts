import { expect, it } from 'vitest';

import { LumetraModalService } from './LumetraModalService';

it('knows every mounted modal by an id of its own, and hides them all', () => {
  const hidden: string[] = [];
  const modal = (name: string) => ({ current: { show() {}, hide: () => hidden.push(name) } });

  const [first, second] = ['first', 'second', 'third'].map((name) =>
    LumetraModalService.attachModal(modal(name)),
  );
  expect(second).toBe(first! + 1);
  LumetraModalService.detachModal(second!);
  expect(LumetraModalService.attachModal({ current: null })).toBe(first! + 3);

  LumetraModalService.hideAllModals();
  expect(hidden).toEqual(['first', 'third']);
});
