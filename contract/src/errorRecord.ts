/** The body of every error response. */
export interface ErrorRecord {
  errorCode: string;
  /** Written for the person who uses the app. */
  errorMessage: string;
  /** Identifies the request in the back end's log. */
  correlationId: string;
}
