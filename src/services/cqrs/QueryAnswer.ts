/** The result of most queries. `errorMessage` is set only when there is a text for the user. */
export type QueryAnswer<Data> =
  | { isSuccessful: true; data: Data; errorMessage?: undefined }
  | { isSuccessful: false; data?: undefined; errorMessage?: string; isNotFound?: true };
