/** Texts that the device remembers from one start to the next, read and written at once. */
export interface TextStore {
  getItem(key: string): string | null;
  /** Answers whether the text will still be there at the next start. */
  setItem(key: string, text: string): boolean;
  removeItem(key: string): void;
}
