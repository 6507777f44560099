/** React errors and crash reports so far. Any that is left at the end of a test fails it. */
export const errors: string[] = [];

/** For a test that causes an error on purpose: returns the errors so far and forgets them. */
export const takeErrors = (): string[] => errors.splice(0);
