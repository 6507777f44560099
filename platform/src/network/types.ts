export interface NetworkState {
  /** Null while the device does not know yet. */
  isInternetReachable: boolean | null;
  /** "WIFI", "CELLULAR", "NONE", … */
  type: string;
}
