const SAMPLE_INTERVAL_MS = 80;
/** In multiples of gravity. Walking stays below it, and putting the phone down reaches it only once. */
const JOLT_THRESHOLD_G = 2.2;
const JOLTS_PER_SHAKE = 3;
const SHAKE_DURATION_MS = 1000;

/** Reports when the phone is shaken. Returns an unsubscribe function. */
export function onShake(listener: () => void): () => void {
  let jolts: number[] = [];
  const subscription = import('expo-sensors').then(({ Accelerometer }) => {
    Accelerometer.setUpdateInterval(SAMPLE_INTERVAL_MS);
    return Accelerometer.addListener(({ x, y, z }) => {
      if (Math.hypot(x, y, z) < JOLT_THRESHOLD_G) return;
      const now = Date.now();
      jolts = [...jolts.filter((time) => now - time < SHAKE_DURATION_MS), now];
      if (jolts.length < JOLTS_PER_SHAKE) return;
      jolts = [];
      listener();
    });
  });
  return () => void subscription.then((active) => active.remove());
}
