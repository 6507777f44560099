export interface NetworkState {
  /** Null while the state is unknown. */
  isInternetReachable: boolean | null;
  /** "WIFI", "CELLULAR", "NONE", … */
  type: string;
}
