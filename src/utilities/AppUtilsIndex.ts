export { sleep } from '@orlenta/lumetra';

export { DotEnv } from '#/config/DotEnv';
export { WidgetCenter } from '#/services/widget/WidgetCenter';

export { getRemoteConfigIds } from './getRemoteConfigIds';
export { getStartupPerformanceMetrics } from './getStartupPerformanceMetrics';
export { ProfilePictureManager } from './ProfilePictureManager';
export { QelNetworkManager } from './QelNetworkManager';
export { TimeUnitConverter } from './TimeUnitConverter';
