/** Token "ICrashlyticsService". Neither operation ever throws. */
export interface ICrashlyticsService {
  /** Records a non-fatal error. `tag` names the place and groups the reports. */
  recordError(error: unknown, tag: string): void;
  /** Adds a line of context to the reports that follow. Never pass a credential in `data`. */
  log(label: string, data?: unknown): void;
}

declare module '../../container/Services' {
  interface Services {
    ICrashlyticsService: ICrashlyticsService;
  }
}
