import { type LinkingOptions, type ParamListBase } from '@react-navigation/native';
import { useEffect, useEffectEvent } from 'react';

import { AppConfig } from '#/config/AppConfig';

import { navigationRef } from '../NavigationFunctions';
import { actionOfState, stateOfPath } from './linking';

function openLink(url: string): void {
  const state = stateOfPath(url.replace(AppConfig.fallbackUrl, ''));
  const action = state && actionOfState(state);
  if (action) navigationRef.dispatch({ ...action, target: navigationRef.getRootState()?.key });
}

/** In a browser the container only watches the address bar, so this hook handles links that the app opens. */
export function useBrowserLinks({ getInitialURL, subscribe }: LinkingOptions<ParamListBase>): void {
  const start = useEffectEvent(() => {
    void Promise.resolve(getInitialURL?.()).then((url) => {
      const path = url?.replace(AppConfig.fallbackUrl, '/').split('?')[0];
      // The container has already opened the route in the address bar.
      if (url && path !== window.location.pathname) openLink(url);
    });
    return subscribe?.(openLink);
  });
  useEffect(() => start(), []);
}
