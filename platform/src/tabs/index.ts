/** A phone shows the app once. */
export const inOneTabAtATime = <Result>(_name: string, work: () => Promise<Result>): Promise<Result> =>
  work();
