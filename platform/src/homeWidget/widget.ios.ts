import { readAsStringAsync } from 'expo-file-system/legacy';

import { loadWidgetContent, type WidgetContent } from './content';
import type { WidgetSource } from './record';

export function registerHomeWidget(_source: WidgetSource): void {}

/** What the largest widget shows. */
const MAX_ROWS = 9;

async function embed(uri: string): Promise<string> {
  // A development build loads its pictures from the developer's machine.
  if (!uri.startsWith('file:')) return uri;
  const base64 = await readAsStringAsync(uri, { encoding: 'base64' }).catch(() => undefined);
  // The record of an earlier version names the former folder, until today's habits have loaded. Meanwhile the row has no
  // icon.
  return base64 ? `data:image/webp;base64,${base64}` : '';
}

/** An update moves the app to another folder, and the widget must not lose its icons. */
async function withEmbeddedIcons(content: WidgetContent): Promise<WidgetContent> {
  const rows = content.rows
    .slice(0, MAX_ROWS)
    .map(async (row) => ({ ...row, iconUrl: await embed(row.iconUrl) }));
  return { ...content, rows: await Promise.all(rows) };
}

let lastReload = 0;

export const RNWidgetCenter = {
  /** The widget runs in a process of its own. The library hands the content over through the app group. */
  async reloadAllTimelines(source: WidgetSource): Promise<void> {
    const reload = ++lastReload;
    const { iosWidget } = await import('./iosLayout');
    const contentAt = await loadWidgetContent(source);
    const now = new Date();
    const midnight = new Date(now.getFullYear(), now.getMonth(), now.getDate() + 1);
    const entries = [now, midnight].map(async (date) => ({
      date,
      props: await withEmbeddedIcons(contentAt(date)),
    }));
    const timeline = await Promise.all(entries);
    // Reading the icons takes time, in which the user may have signed out.
    if (reload === lastReload) iosWidget.updateTimeline(timeline);
  },
};
