/** The body of every answer that is no success. */
export interface ErrorRecord {
  errorCode: string;
  /** Written for the person who uses the app. */
  errorMessage: string;
  /** Finds the request in the back end's log. */
  correlationId: string;
}
