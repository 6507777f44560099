import { useLayoutEffect, useRef, useState } from 'react';
import { Keyboard } from 'react-native';

import { LumetraPubSub, useTopic } from '../../../bus';
import type { PagerRef } from '../../../components/pager';
import { useService } from '../../../container';
import { useLoggingCtaButton } from '../../ctaButton/useLoggingCtaButton';
import type { LumetraLoggingId } from '../../data/LumetraLoggingId';
import {
  LoggingBottomSheetTabChangePubSubData,
  LoggingDonePressPubSubData,
  LoggingTabDataDeletePubSubData,
  LoggingTabStateChangePubSubData,
} from '../../data/messages';
import { loggingBottomSheetRef } from '../../sheet/loggingBottomSheetRef';
import { type LoggingRouteParams, tabIdsOf } from '../routes';
import { useTabHandlers } from '../useTabHandlers';

const closeAndSave = () => loggingBottomSheetRef.current?.hide();

/** The current tab is the one source for the chips, the pager and the button. */
export function useLoggingLogScreen(params: LoggingRouteParams) {
  const crashlytics = useService('ICrashlyticsService');
  const { setTitle, setVariant } = useLoggingCtaButton();
  const pager = useRef<PagerRef>(null);

  const tabIds = tabIdsOf(params);
  const handlers = useTabHandlers(tabIds, (id) => {
    crashlytics.log('LoggingTabIds', tabIds);
    const error = new Error(`Cannot find logging tab handler with id: ${id}`);
    crashlytics.recordError(error, 'LoggingLogScreen.renderItem');
  });
  const indexOf = (tabId?: LumetraLoggingId) => handlers.findIndex(({ id }) => id === tabId);

  const [tabIndex, setTabIndex] = useState(Math.max(indexOf(params.initialTabId), 0));
  const [isDoneEnabled, setIsDoneEnabled] = useState(false);

  const title = handlers[tabIndex]?.getLogButtonTitle() ?? '';
  useLayoutEffect(() => {
    setTitle(title);
    setVariant('log');
  }, [title, setTitle, setVariant]);

  useTopic(LoggingTabStateChangePubSubData, () => setIsDoneEnabled(true));
  useTopic(LoggingTabDataDeletePubSubData, ({ tabId }) => {
    if (tabId === handlers.at(-1)?.id) closeAndSave();
  });

  function setTab(tabId: LumetraLoggingId) {
    if (Keyboard.isVisible()) return Keyboard.dismiss();
    const index = indexOf(tabId);
    if (index < 0) {
      const error = new Error(`Cannot find tabIndex of tabId:\u00A0${tabId}`);
      return crashlytics.recordError(error, 'useLoggingLogScreen.onChipPress');
    }
    pager.current?.setPage(index);
    LumetraPubSub.publish(new LoggingBottomSheetTabChangePubSubData({ tabId }));
    setTabIndex(index);
  }

  function navigateNextPage() {
    const next = handlers[tabIndex + 1];
    if (next) setTab(next.id);
    else closeAndSave();
  }

  function onDonePress() {
    LumetraPubSub.publish(new LoggingDonePressPubSubData());
    closeAndSave();
  }

  return { pager, handlers, tabIndex, isDoneEnabled, setTab, navigateNextPage, onDonePress };
}
