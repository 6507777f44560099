import { lazyScreen } from '../lazyScreen';

export const TodayScreen = lazyScreen(() => import('./TodayScreen'));
