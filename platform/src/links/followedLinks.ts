import { openTextStore } from '../storage';

const STORE_KEY = 'FollowedLinks';

/** What the JavaScript kept before its last restart. An app that has been closed meanwhile opens the same link anew. */
function takeKeptLinks(): string[] {
  const store = openTextStore();
  const text = store.getItem(STORE_KEY);
  if (!text) return [];
  store.removeItem(STORE_KEY);
  return JSON.parse(text) as string[];
}

let links: Set<string> | undefined;

/** The links that the present window has followed, also before a restart of the JavaScript. */
export const followedLinks = (): Set<string> => (links ??= new Set(takeKeptLinks()));

export function keepFollowedLinks(): void {
  const followed = [...followedLinks()];
  if (followed.length > 0) openTextStore().setItem(STORE_KEY, JSON.stringify(followed));
}
