import { AwaitableAlert, IcCopy, type LumetraIcon } from '@orlenta/lumetra';
import { copyText, getInstallationId } from '@orlenta/platform';

import { resolveService } from '#/services/serviceLocator';
import type { KeychainWithBackupService } from '#/services/storage/KeychainWithBackupService';

import { describeNotifications } from './describeNotifications';

export interface DeveloperAction {
  label: string;
  icon?: LumetraIcon;
  /** Reports a failure by throwing or by returning false. */
  run(): unknown;
  /** Shown after a success. */
  message?: string;
}

const SUCCESS = 'Successful!';

const storage = () => resolveService('IDeviceStorage');
const keychain = () => resolveService('IKeychain') as KeychainWithBackupService;
const notifications = () => resolveService('ILocalNotificationService');
const support = () => resolveService('ICustomerSupportService');

export const RESET_KEYCHAIN: DeveloperAction = {
  label: 'Reset Keychain',
  run: () => keychain().resetAllKeychainData(),
  message: SUCCESS,
};

export const ACTIONS_ABOVE_SWITCHES: readonly DeveloperAction[] = [
  { label: 'Remove Device ID', run: () => keychain().resetItem('DeviceId'), message: SUCCESS },
  {
    label: 'Remove Motivation Store',
    run: () => resolveService('IMotivationService').resetMotivationStore(),
    message: SUCCESS,
  },
  { label: 'Firebase Installation Id', icon: IcCopy, run: () => copyText(getInstallationId()) },
];

export const ACTIONS_BELOW_SWITCHES: readonly DeveloperAction[] = [
  { label: 'Copy User ID', icon: IcCopy, run: () => copyText(support().getUserId() ?? '') },
  { label: 'Copy Device ID', icon: IcCopy, run: async () => copyText((await support().getDeviceId()) ?? '') },
  {
    label: 'Cancel all notificaions',
    run: () => notifications().cancelAll(),
    message: 'All notifications cleared !',
  },
  {
    label: 'See all scheduled notifications',
    run: async () => AwaitableAlert('Notifications', describeNotifications(await notifications().getAll())),
  },
  { label: 'Reset rate us', run: () => storage().removeItem('RateUsEntry'), message: SUCCESS },
  {
    label: 'Reset walkthrough tutorial',
    run: () => storage().removeItem('WalkthroughTutorialEntry'),
    message: SUCCESS,
  },
  {
    label: 'Walkthrough tutorial: RMC Value',
    run: () => storage().removeItem('WalkthroughConfig'),
    message: 'Now using RMC value for Walkthrough Tutorial !',
  },
  {
    label: 'Walkthrough tutorial: Enabled',
    run: () => storage().setItem('WalkthroughConfig', { enabled: true }),
    message: 'Now Walkthrough Tutorial is ENABLED !',
  },
  {
    label: 'Walkthrough tutorial: Disabled',
    run: () => storage().setItem('WalkthroughConfig', { enabled: false }),
    message: 'Now Walkthrough Tutorial is DISABLED !',
  },
];
