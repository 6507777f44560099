import { systemName } from '@orlenta/platform';
import { useRef, useState } from 'react';

import { AwaitableAlert } from '../alert';
import { useService } from '../container';
import { useLocalization } from '../provider';
import { useLumetraToaster } from '../toaster';
import { HealthKitConnectStatus } from './IHealthKitService';

export interface UseHealthKitOptions {
  /** What the row shows at first; the service's own state by default. */
  initialIsConnected?: boolean;
  /** Called after every attempt, whatever its outcome. */
  onConnect?: (status: HealthKitConnectStatus) => void;
  suppressPermissionsDeniedDialog?: boolean;
}

const NOT_AVAILABLE_KEY =
  systemName === 'android' ? 'connectHealthConnect_errorAlert_text' : 'connectAppleHealth_errorAlert_text';

/** Connects the health store from a row. Attach the dialog for denied permissions to the returned ref. */
export function useHealthKit({
  initialIsConnected,
  onConnect,
  suppressPermissionsDeniedDialog = false,
}: UseHealthKitOptions = {}) {
  const healthKit = useService('IHealthKitService');
  const { localize } = useLocalization();
  const toaster = useLumetraToaster();
  const [isConnected, setIsConnected] = useState(() => initialIsConnected ?? healthKit.getIsConnected());
  const isConnecting = useRef(false);
  const permissionsDeniedDialogRef = useRef<{ showDialog: () => void }>(null);

  function showOutcome(status: HealthKitConnectStatus) {
    switch (status) {
      case HealthKitConnectStatus.NOT_AVAILABLE:
        void AwaitableAlert('', localize(NOT_AVAILABLE_KEY));
        break;
      case HealthKitConnectStatus.ERROR_DETECTED:
        toaster.showErrorMessage(localize('global_iapErrorMessage_text'));
        break;
      case HealthKitConnectStatus.PERMISSIONS_DENIED:
        if (!suppressPermissionsDeniedDialog) permissionsDeniedDialogRef.current?.showDialog();
        break;
      case HealthKitConnectStatus.CONNECTED:
      case HealthKitConnectStatus.ALREADY_CONNECTED:
      case HealthKitConnectStatus.ALREADY_AUTHORIZED:
        setIsConnected(true);
    }
  }

  async function onItemPress() {
    if (isConnected || isConnecting.current) return;
    isConnecting.current = true;
    const status = await healthKit.connect();
    showOutcome(status);
    isConnecting.current = false;
    onConnect?.(status);
  }

  return { onItemPress, isConnected, permissionsDeniedDialogRef };
}
