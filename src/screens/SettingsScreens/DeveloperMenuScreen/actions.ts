import { AwaitableAlert, DEVICE_ID_KEYCHAIN_KEY, IcCopy, type LumetraIcon } from '@orlenta/lumetra';
import { copyText, getInstallationId } from '@orlenta/platform';

import { RATE_US_ENTRY_KEY } from '#/components/RateUsModal';
import { resolveService } from '#/services/serviceLocator';
import type { KeychainWithBackupService } from '#/services/storage/KeychainWithBackupService';
import { WALKTHROUGH_ENTRY_KEY } from '#/services/walkthrough/WalkthroughTutorialService';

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
const WALKTHROUGH_CONFIG_KEY = 'WalkthroughConfig';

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
  { label: 'Remove Device ID', run: () => keychain().resetItem(DEVICE_ID_KEYCHAIN_KEY), message: SUCCESS },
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
  { label: 'Reset rate us', run: () => storage().removeItem(RATE_US_ENTRY_KEY), message: SUCCESS },
  {
    label: 'Reset walkthrough tutorial',
    run: () => storage().removeItem(WALKTHROUGH_ENTRY_KEY),
    message: SUCCESS,
  },
  {
    label: 'Walkthrough tutorial: RMC Value',
    run: () => storage().removeItem(WALKTHROUGH_CONFIG_KEY),
    message: 'Now using RMC value for Walkthrough Tutorial !',
  },
  {
    label: 'Walkthrough tutorial: Enabled',
    run: () => storage().setItem(WALKTHROUGH_CONFIG_KEY, { enabled: true }),
    message: 'Now Walkthrough Tutorial is ENABLED !',
  },
  {
    label: 'Walkthrough tutorial: Disabled',
    run: () => storage().setItem(WALKTHROUGH_CONFIG_KEY, { enabled: false }),
    message: 'Now Walkthrough Tutorial is DISABLED !',
  },
];
