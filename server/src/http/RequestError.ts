/** The error codes with their HTTP status. Their messages are in `texts/`. */
const STATUS = {
  NOT_VALID: 400,
  TITLE_NOT_VALID: 400,
  REPEAT_NOT_VALID: 400,
  END_BEFORE_START: 400,
  TIME_ZONE_NOT_VALID: 400,
  EMAIL_NOT_VALID: 400,
  NOT_DUE: 400,
  GRANT_NOT_SUPPORTED: 400,
  CODE_NOT_VALID: 400,
  WRONG_PASSWORD: 400,
  WRONG_CURRENT_PASSWORD: 400,
  ALREADY_REGISTERED: 400,
  ACCOUNT_FULL: 400,
  NOT_SIGNED_IN: 401,
  NOT_FOUND: 404,
  EMAIL_TAKEN: 409,
  GUEST_HAS_DATA: 409,
  TOO_LARGE: 413,
  TOO_MANY_ATTEMPTS: 429,
  TOO_MUCH_TODAY: 429,
  FAILED: 500,
  UNAVAILABLE: 503,
  DISK_FULL: 507,
} as const;

export type ErrorCode = keyof typeof STATUS;

interface Details {
  /** More specific than the error code's default message. It is not translated, so only English responses use it. */
  explanation?: string;
  /** Commits what was written before the error instead of rolling it back. */
  keepsChanges?: boolean;
}

/** An error whose message may be shown to the user. */
export class RequestError extends Error {
  readonly status: number;

  constructor(
    readonly code: ErrorCode,
    readonly details: Details = {},
  ) {
    super(code);
    this.status = STATUS[code];
  }
}
