import { getAppState, getNetworkState, onNetworkStateChange } from '@orlenta/platform';

/** A drop that is over by then is never reported. */
const CONFIRMATION_DELAY = 2000;

type ReachabilityListener = (isReachable: boolean) => void;

/** The app's view of the network: a return is reported at once, a loss only when it lasts. */
export class QelNetworkManager {
  private listener?: ReachabilityListener;
  private unsubscribe?: () => void;

  /** Takes the place of the listener before it. */
  setListener(listener: ReachabilityListener): void {
    this.unsubscribe?.();
    this.listener = listener;
    this.unsubscribe = onNetworkStateChange(({ isInternetReachable }) => {
      if (!['active', 'inactive'].includes(getAppState())) return;
      if (isInternetReachable) this.listener?.(true);
      else setTimeout(() => void this.confirmLoss(), CONFIRMATION_DELAY);
    });
  }

  /** Null while the device does not know. */
  async getIsInternetReachable(): Promise<boolean | null> {
    return (await getNetworkState()).isInternetReachable;
  }

  private async confirmLoss(): Promise<void> {
    if ((await this.getIsInternetReachable()) === false) this.listener?.(false);
  }
}
