import { isRightToLeft, restartApp, setRightToLeftForNextStart } from '@orlenta/platform';

/** Token "II18NService". */
export interface II18NService {
  /** Whether this run of the app is laid out right to left. */
  readonly isRTL: boolean;
  /** Sets the layout direction, and restarts the app when it started with the other one. */
  forceRTL(rightToLeft: boolean): void;
}

export class I18NService implements II18NService {
  readonly isRTL = isRightToLeft;

  forceRTL(rightToLeft: boolean): void {
    const isRemembered = setRightToLeftForNextStart(rightToLeft);
    // When the direction can't be stored, a restart would come up with the old one and loop forever.
    if (isRemembered && rightToLeft !== this.isRTL) restartApp();
  }
}

declare module '../../container/Services' {
  interface Services {
    II18NService: II18NService;
  }
}
