import type { NetworkState } from '@orlenta/platform';

import { HttpStatusCode } from './HttpStatusCode';

/** The server responded with an error status. */
export interface ApiError {
  source: 'api';
  correlationId: string | null;
  errorCode: string | null;
  errorMessage: string | null;
}

/** The request got no response. */
export interface ClientError {
  source: 'client';
  errorMessage?: string;
  errorDetail: { netInfo?: NetworkState; clientErrorJson?: string };
  /** The user who made the request has signed out or changed, so this is no fault and needs no message. */
  isOfPreviousUser?: true;
}

export type HttpServiceError = ApiError | ClientError;

/** What every call of a REST client resolves to; it never rejects. */
export type HttpServiceResponse<Data = unknown> =
  | { isSuccessful: true; statusCode: number; data: Data; error?: undefined }
  | { isSuccessful: false; statusCode: number; data?: undefined; error: HttpServiceError };

/** `statusCode` of a request that got no response. */
export const NO_REPLY = -1;

/** The body may be anything: a proxy's HTML page, plain text, or empty. */
export function apiErrorOf(body: unknown): ApiError {
  const fields = (typeof body === 'object' ? body : null) as Partial<Record<string, string>> | null;
  return {
    correlationId: fields?.correlationId ?? null,
    errorCode: fields?.errorCode ?? null,
    errorMessage: fields?.errorMessage ?? fields?.error_description ?? null,
    source: 'api',
  };
}

export const isOfPreviousUser = ({ error }: HttpServiceResponse): boolean =>
  error?.source === 'client' && error.isOfPreviousUser === true;

/** Whether a failed request belongs in the crash reports. The identity client reports a refresh that failed. */
export const isFault = (response: HttpServiceResponse): boolean =>
  !response.isSuccessful &&
  response.statusCode !== HttpStatusCode.UNAUTHORIZED &&
  !isOfPreviousUser(response);

/** Whether the error comes from the service itself. A gateway may return any status, but never an error code. */
export const isServiceError = ({ statusCode, error }: HttpServiceResponse, status: HttpStatusCode): boolean =>
  statusCode === status && error?.source === 'api' && error.errorCode !== null;

/**
 * Whether the server has read the request and declined it, so that nothing has changed. After any other failure (no
 * response, a server error, a proxy's web page) the change may have been made.
 */
export function isRefusal({ statusCode, error }: HttpServiceResponse): boolean {
  if (error?.source !== 'api' || statusCode < 400 || statusCode >= 500) return false;
  return error.errorCode !== null || error.errorMessage !== null;
}
