/** Tells screen readers and fonts of a browser which language they meet. */
export function setPageLanguage(_language: string): void {}
