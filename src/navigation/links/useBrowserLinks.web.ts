import { LumetraModalService } from '@orlenta/lumetra';
import { getInitialLink, onForwardPress } from '@orlenta/platform';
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

const pathOf = (link: string | null) => link?.split('?')[0]?.toLowerCase();

async function openInitialLink(getInitialURL: LinkingOptions<ParamListBase>['getInitialURL']): Promise<void> {
  const [url, address] = [await getInitialURL?.(), await getInitialLink(AppConfig.fallbackUrl)];
  // The container has already opened the route in the address bar.
  if (url && pathOf(url) !== pathOf(address)) openLink(url);
}

/** In a browser the container only watches the address bar, so this hook handles links that the app opens. */
export function useBrowserLinks({ getInitialURL, subscribe }: LinkingOptions<ParamListBase>): void {
  const start = useEffectEvent(() => {
    void openInitialLink(getInitialURL);
    return subscribe?.(openLink);
  });
  useEffect(() => start(), []);
  // Sheets render above all screens, so the next one would open beneath.
  useEffect(() => onForwardPress(() => LumetraModalService.hideAllModals()), []);
}
