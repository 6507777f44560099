import { CoveredView } from '@orlenta/lumetra';
import { useEffect, useState } from 'react';

import { RootNavigation } from '#/navigation/RootNavigation';
import { ForceUpdateScreen, InternetConnectionErrorScreen } from '#/screens/registry';

import { AppStart } from './AppStart';
import { RootProvider } from './RootProvider';
import { SplashScreen } from './SplashScreen';

export function AppBootstapper() {
  const [start] = useState(() => new AppStart());
  const { startupOnline, reachable, isLoaded, forceUpdate } = start.useFlags();

  useEffect(() => void start.initializeApp(), [start]);

  if (!startupOnline && !reachable) {
    return (
      <RootProvider>
        <InternetConnectionErrorScreen recoverFromInternetError={start.recoverFromStartupInternetError} />
      </RootProvider>
    );
  }
  return (
    <SplashScreen isLoaded={isLoaded}>
      {isLoaded && (
        <RootProvider>
          <CoveredView isCovered={!reachable || forceUpdate}>
            <RootNavigation />
          </CoveredView>
          {!reachable && (
            <InternetConnectionErrorScreen recoverFromInternetError={start.recoverFromInternetError} />
          )}
          {forceUpdate && <ForceUpdateScreen />}
        </RootProvider>
      )}
    </SplashScreen>
  );
}
