import { getAppState, getNetworkState, onNetworkStateChange } from '@orlenta/platform';

/** A loss of connection that is shorter than this is not reported. */
const CONFIRMATION_DELAY_MS = 2000;

type ReachabilityListener = (isReachable: boolean) => void;

/** Reports a reconnection at once, and a loss of connection only after confirming it. */
export class QelNetworkManager {
  private listener?: ReachabilityListener;
  private unsubscribe?: () => void;

  /** Replaces the previous listener. */
  setListener(listener: ReachabilityListener): void {
    this.unsubscribe?.();
    this.listener = listener;
    this.unsubscribe = onNetworkStateChange(({ isInternetReachable }) => {
      if (!['active', 'inactive'].includes(getAppState())) return;
      if (isInternetReachable) this.listener?.(true);
      else setTimeout(() => void this.confirmLoss(), CONFIRMATION_DELAY_MS);
    });
  }

  /** Null while reachability is unknown. */
  async getIsInternetReachable(): Promise<boolean | null> {
    return (await getNetworkState()).isInternetReachable;
  }

  private async confirmLoss(): Promise<void> {
    if ((await this.getIsInternetReachable()) === false) this.listener?.(false);
  }
}
