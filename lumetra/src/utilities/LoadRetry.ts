import { getAppState, onAppStateChange, onNetworkStateChange } from '@orlenta/platform';

const FIRST_DELAY_MS = 4_000;

/**
 * Repeats a load that has failed, with growing delays, until it succeeds or nobody needs it any more. In the background
 * it waits for the app's return.
 *
 * @example
 * private readonly retry = new LoadRetry();
 *
 * this.retry.cancel();
 * const answer = await this.fetch();
 * if (answer.isSuccessful) this.retry.stop();
 * else this.retry.schedule(() => void this.load());
 */
export class LoadRetry {
  private failures = 0;
  private waiting?: { load: () => void; end: () => void };

  constructor(private readonly maxDelayMs = 5 * 60_000) {}

  /** Call it after every failure, also after that of a repeated load. */
  schedule(load: () => void): void {
    this.cancel();
    // A random part spreads the requests of all the devices that an outage has stopped at the same moment.
    const delayMs =
      Math.min(FIRST_DELAY_MS * 2 ** this.failures++, this.maxDelayMs) * (1 + Math.random() / 4);
    const timer = setTimeout(this.loadNow, delayMs);
    const subscriptions = [
      onNetworkStateChange(({ isInternetReachable }) => isInternetReachable && this.loadNow()),
      // Not at once, because a return reloads most data anyway.
      onAppStateChange((state) => {
        // The system still calls a listener that an earlier one has removed.
        if (state !== 'active' || this.waiting !== waiting) return;
        this.failures = 0;
        this.schedule(load);
      }),
    ];
    const end = () => {
      clearTimeout(timer);
      subscriptions.forEach((unsubscribe) => unsubscribe());
    };
    const waiting = { load, end };
    this.waiting = waiting;
  }

  /** Ends the delay. Without an earlier failure it does nothing. */
  readonly loadNow = (): void => {
    const { waiting } = this;
    if (!waiting || getAppState() === 'background') return;
    this.cancel();
    waiting.load();
  };

  /** Call it when the load begins for another reason, so that it does not run twice. */
  cancel(): void {
    this.waiting?.end();
    this.waiting = undefined;
  }

  /** Call it after a success, and when the screen closes or the user changes. */
  stop(): void {
    this.cancel();
    this.failures = 0;
  }
}
