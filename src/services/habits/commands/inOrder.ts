import { type HttpServiceResponse, NO_REPLY, watchSignedInPerson } from '@orlenta/lumetra';

const NOT_SENT: HttpServiceResponse = {
  isSuccessful: false,
  statusCode: NO_REPLY,
  error: { source: 'client', errorDetail: {}, isOfPreviousUser: true },
};

/** The latest request for each habit. */
const latest = new Map<string, Promise<HttpServiceResponse>>();

/**
 * Sends a change of a habit after the earlier ones have ended. Otherwise a late request could undo a later press. A
 * request that is still waiting when the user signs out fails.
 */
export async function inOrder(
  habitId: string,
  send: () => Promise<HttpServiceResponse>,
): Promise<HttpServiceResponse> {
  const isSamePerson = watchSignedInPerson();
  const earlier = latest.get(habitId);
  const request = earlier ? earlier.then(() => (isSamePerson() ? send() : NOT_SENT)) : send();
  latest.set(habitId, request);
  const response = await request;
  if (latest.get(habitId) === request) latest.delete(habitId);
  return response;
}
