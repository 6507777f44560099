import { beforeEach, expect, test, vi } from 'vitest';

import { RNWidgetCenter } from './widget.ios';

const { contents, updateTimeline, iconReads } = vi.hoisted(() => ({
  contents: [] as { rows: { iconUrl: string }[] }[],
  updateTimeline: vi.fn(),
  iconReads: [] as ((base64: string | Promise<string>) => void)[],
}));
vi.mock('expo-file-system/legacy', () => ({
  readAsStringAsync: () => new Promise((resolve) => iconReads.push(resolve)),
}));
vi.mock('./content', () => ({
  async loadWidgetContent() {
    const content = contents.shift();
    return () => content;
  },
}));
vi.mock('expo-widgets', () => ({ createWidget: () => ({ updateTimeline }) }));
vi.mock('@expo/ui/swift-ui', () => ({}));
vi.mock('@expo/ui/swift-ui/modifiers', () => ({}));

const source = { store: '', link: '', dayOf: Number };

beforeEach(() => {
  updateTimeline.mockClear();
  iconReads.length = 0;
});

test('a widget that is emptied while its icons are read stays empty', async () => {
  contents.push({ rows: [{ iconUrl: 'file:///icon.webp' }] }, { rows: [] });
  const slowReload = RNWidgetCenter.reloadAllTimelines(source);
  await RNWidgetCenter.reloadAllTimelines(source);
  iconReads.forEach((resolve) => resolve('icon'));
  await slowReload;
  expect(updateTimeline).toHaveBeenCalledTimes(1);
  expect(updateTimeline.mock.lastCall![0][0].props.rows).toEqual([]);
});

test("the first reload after an update succeeds, although the record's icons lie in the app's former folder", async () => {
  contents.push({ rows: [{ iconUrl: 'file:///former/icon.webp' }] });
  const reload = RNWidgetCenter.reloadAllTimelines(source);
  await vi.waitFor(() => expect(iconReads).toHaveLength(2));
  iconReads.forEach((resolve) => resolve(Promise.reject(new Error('No such file'))));
  await reload;
  expect(updateTimeline.mock.lastCall![0][0].props.rows).toEqual([{ iconUrl: '' }]);
});
