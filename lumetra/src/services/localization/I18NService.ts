import { isRightToLeft, restartApp, setRightToLeftForNextStart } from '@orlenta/platform';

/** Token "II18NService". */
export interface II18NService {
  /** Whether this run of the app is laid out right to left. */
  readonly isRTL: boolean;
  /** Lays the app out in this direction from now on; restarts it when it started with the other one. */
  forceRTL(rightToLeft: boolean): void;
}

export class I18NService implements II18NService {
  readonly isRTL = isRightToLeft;

  forceRTL(rightToLeft: boolean): void {
    const isRemembered = setRightToLeftForNextStart(rightToLeft);
    // A device that forgets the direction would start with the wrong one again, and restart for ever.
    if (isRemembered && rightToLeft !== this.isRTL) restartApp();
  }
}
