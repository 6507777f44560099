/** For tests: what the user answers to the tracking question. */
export const tracking = { answer: 'denied' };

export const requestTrackingPermissionsAsync = async () => ({
  status: tracking.answer,
  granted: tracking.answer === 'granted',
});

export const getAdvertisingId = () => 'advertising-id';
