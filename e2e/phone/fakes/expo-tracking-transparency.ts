/** For tests: what the user answers to the tracking question. A promise keeps the question open. */
export const tracking = { answer: 'denied' as string | Promise<string> };

let isQuestionOpen = false;

export async function requestTrackingPermissionsAsync() {
  if (isQuestionOpen) return { status: 'undetermined', granted: false };
  isQuestionOpen = true;
  const status = await tracking.answer;
  isQuestionOpen = false;
  return { status, granted: status === 'granted' };
}

export const getAdvertisingId = () => 'advertising-id';
