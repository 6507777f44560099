import { useLayoutEffect, useRef, useState } from 'react';

import { useTopic } from '../../bus';
import { useLoggingCtaButton } from '../ctaButton/useLoggingCtaButton';
import { LoggingCtaButtonPressPubSubData } from '../data/messages';
import { textsOf } from '../data/useLoggingSheetStore';
import { loggingDeleteDialogRef } from '../sheet/loggingDeleteDialogRef';
import type { LoggingTabProps } from './ILoggingTabHandler';
import { useLoggingTabData } from './useLoggingTabData';

export type TabPlacement = Pick<LoggingTabProps, 'tabId' | 'date' | 'isTabVisible' | 'navigateNextPage'>;

/** Connects a tab to the log button while it is visible. `onLog` stages the values, or returns false. */
export function useLogButton(
  { isTabVisible, navigateNextPage }: TabPlacement,
  canLog: boolean,
  onLog: () => boolean,
) {
  const { loading, setDisabled, startRippleAnimation } = useLoggingCtaButton();
  const isLogging = useRef(false);
  /** Unset once the user has left the tab, so that the end of the ripple does not move them on. */
  const goOn = useRef<() => void>(undefined);

  useLayoutEffect(() => {
    if (isTabVisible) setDisabled(!canLog);
  }, [isTabVisible, canLog, setDisabled]);

  useLayoutEffect(() => {
    if (!isTabVisible) return;
    goOn.current = navigateNextPage;
    return () => (goOn.current = undefined);
  }, [isTabVisible, navigateNextPage]);

  async function onLogButtonPress() {
    if (loading || !canLog || isLogging.current || !onLog()) return;
    isLogging.current = true;
    await startRippleAnimation();
    isLogging.current = false;
    goOn.current?.();
  }
  useTopic(isTabVisible ? LoggingCtaButtonPressPubSubData.token : [], onLogButtonPress);
}

/** Asks, then deletes while the log button spins. Resolves to whether the log is gone. */
export function useDeleteLog(deleteData: () => Promise<boolean>) {
  const { loading, setLoading } = useLoggingCtaButton();
  return async () => {
    if (loading || !(await loggingDeleteDialogRef.current?.showDialog())) return false;
    setLoading(true);
    const isDeleted = await deleteData();
    setLoading(false);
    return isDeleted;
  };
}

const haveSameMembers = (a: readonly string[], b: readonly string[]) =>
  a.length === b.length && a.every((value) => b.includes(value));

/**
 * A tab whose answer is a list of texts. It shows the stored answer until the user edits it, can log only an answer
 * that differs, and drops its edits when it is hidden.
 */
export function useLoggingTab(tab: TabPlacement) {
  const { tabData, exists, setLogData, deleteData } = useLoggingTabData(tab.tabId, tab.date);
  const deleteLog = useDeleteLog(deleteData);
  const [draft, setDraft] = useState<readonly string[]>();
  if (draft && !tab.isTabVisible) setDraft(undefined);

  const stored = textsOf(tabData) ?? [];
  const values = draft ?? stored;
  useLogButton(tab, values.length > 0 && !haveSameMembers(values, stored), () => {
    setLogData(values);
    return true;
  });

  async function onDeleteLogPress() {
    // Edits made while the request ran are kept.
    if (exists && (await deleteLog())) setDraft((current) => (current === draft ? undefined : current));
  }

  return { values, setValues: setDraft, exists, onDeleteLogPress };
}
