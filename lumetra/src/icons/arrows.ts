import { createCircularIcon } from './createCircularIcon';
import { createIcon } from './createIcon';
import {
  arrowDown,
  arrowLeft,
  arrowRight,
  arrowUp,
  chevronDown,
  chevronLeft,
  chevronRight,
  chevronUp,
  cycle,
  login,
  progressDown,
  progressUp,
  reload,
  restore,
  share,
  sort,
  timer,
  upload,
} from './outlines/arrows';
import { withRTL } from './withRTL';

export const IcArrowDown = createIcon(arrowDown);
export const IcArrowLeft = withRTL(createIcon(arrowLeft));
export const IcArrowRight = withRTL(createIcon(arrowRight));
export const IcArrowUp = createIcon(arrowUp);
export const IcChevronDown = createIcon(chevronDown);
export const IcChevronLeft = withRTL(createIcon(chevronLeft));
export const IcChevronRight = withRTL(createIcon(chevronRight));
export const IcChevronUp = createIcon(chevronUp);
export const IcCircularArrowLeft = createCircularIcon(arrowLeft, { opacity: 1 });
export const IcCircularArrowRight = createCircularIcon(arrowRight, { opacity: 1 });
export const IcCircularChevronLeft = withRTL(createCircularIcon(chevronLeft));
export const IcCircularChevronRight = withRTL(createCircularIcon(chevronRight));
export const IcCircularReload = createCircularIcon(reload, { opacity: 1 });
export const IcCircularShare = createCircularIcon(share);
export const IcCycle = createIcon(cycle);
export const IcLogin = createIcon(login);
export const IcProgressDown = createIcon(progressDown, { nonZero: [0] });
export const IcProgressUp = createIcon(progressUp, { nonZero: [0] });
export const IcReload = createIcon(reload);
export const IcRestore = createIcon(restore);
export const IcShare = createIcon(share);
export const IcSort = createIcon(sort);
export const IcTimer = createIcon(timer);
export const IcUpload = createIcon(upload);
