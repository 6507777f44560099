/** Sets the page's `lang` attribute in a browser, for screen readers and font selection. */
export function setPageLanguage(_language: string): void {}
