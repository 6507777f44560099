/** A `localStorage` in memory, for `vi.stubGlobal`. */
export const fakeLocalStorage = (texts = new Map<string, string>()) => ({
  getItem: (key: string) => texts.get(key) ?? null,
  setItem: (key: string, text: string) => void texts.set(key, text),
  removeItem: (key: string) => void texts.delete(key),
});
