export type DeepLinkSource = 'deep_link' | 'remote_notification' | 'attribution_link';

export interface DeepLinkDetail {
  /** A link of the app's scheme. */
  deepLink: string;
  deepLinkSource: DeepLinkSource;
}

/** "buffer": the link waits for the signed-in stack. */
export type DeepLinkValidation = 'success' | 'buffer' | 'fail';

/** Token "IDeepLinkService". */
export interface IDeepLinkService {
  /** The link with its source as a parameter; nothing when it leads nowhere. */
  getDeepLinkWithSource(detail: DeepLinkDetail): string | undefined;
  /** Whether the active stack can show the link's route. */
  validateDeepLink(url: string): DeepLinkValidation;
  /** The link with which the navigation starts. Each is given once. */
  getInitialURL(): Promise<string | undefined>;
  /** Hands every later link that may open to the listener. Returns the function that ends it. */
  subscribe(listener: (url: string) => void): () => void;
  /** Opens a link from inside the app: now, or once the stack that holds its route shows. */
  dispatchDeepLink(detail: DeepLinkDetail): void;
  /** Opens the link that was held back, if there is one. */
  process(): Promise<void>;
  /** Forgets the link that was held back. */
  clearBuffer(): void;
}
