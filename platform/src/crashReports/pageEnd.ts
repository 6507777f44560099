/** An app has no page to leave. */
export const isPageEnding = (): boolean => false;
