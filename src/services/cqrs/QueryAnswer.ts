/** What most queries answer. `errorMessage` is there only when the server has something to tell the user. */
export type QueryAnswer<Data> =
  | { isSuccessful: true; data: Data; errorMessage?: undefined }
  | { isSuccessful: false; data?: undefined; errorMessage?: string };
