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
  /** The link with its source as a parameter; undefined when it matches no route. */
  getDeepLinkWithSource(detail: DeepLinkDetail): string | undefined;
  /** Whether the active stack can show the link's route. */
  validateDeepLink(url: string): DeepLinkValidation;
  /** The initial link of the navigation. Each link is returned only once. */
  getInitialURL(): Promise<string | undefined>;
  /** Calls the listener with every later link that can be opened. Returns an unsubscribe function. */
  subscribe(listener: (url: string) => void): () => void;
  /** Opens a link from inside the app: immediately, or once the stack with its route is active. */
  dispatchDeepLink(detail: DeepLinkDetail): void;
  /** Opens the buffered link, if there is one. */
  process(): Promise<void>;
  /** Discards the buffered link. */
  clearBuffer(): void;
}

declare module '../../container/Services' {
  interface Services {
    IDeepLinkService: IDeepLinkService;
  }
}
