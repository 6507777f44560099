import { type HttpServiceResponse, NO_REPLY, watchSignedInPerson } from '@orlenta/lumetra';

const NOT_SENT: HttpServiceResponse = {
  isSuccessful: false,
  statusCode: NO_REPLY,
  error: { source: 'client', errorDetail: {}, isOfPreviousUser: true },
};

/** The latest request for each habit, and for the reflection of each day. */
const latest = new Map<string, Promise<HttpServiceResponse>>();

/**
 * Sends a change after the earlier ones with the same key have ended: the id of a habit, or the day of a reflection.
 * Otherwise a late request could undo a later press. A request that is still waiting when the user signs out fails.
 */
export async function inOrder(
  key: string,
  send: () => Promise<HttpServiceResponse>,
): Promise<HttpServiceResponse> {
  const isSamePerson = watchSignedInPerson();
  const earlier = latest.get(key);
  const request = earlier ? earlier.then(() => (isSamePerson() ? send() : NOT_SENT)) : send();
  latest.set(key, request);
  const response = await request;
  if (latest.get(key) === request) latest.delete(key);
  return response;
}
