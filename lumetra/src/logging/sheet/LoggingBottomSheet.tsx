/*
 * Renders the logging sheet in a modal portal and connects it to a `LoggingSheetController`, which
 * owns the state. Calls on either ref change the controller's store, the store drives the modal,
 * and the modal's callbacks go back to the controller. On iOS, a press on the backdrop or a drag
 * away slides the sheet down first, and the close routine with its save runs from `onHidden`. On
 * Android, a press on the backdrop saves first and slides out afterwards.
 */
import { systemName } from '@orlenta/platform';
import { type Ref, useImperativeHandle, useLayoutEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useStore } from 'zustand';

import { modalEntries, modalExits } from '../../components/modal/modalAnimations';
import { ModalPresenter } from '../../components/modal/ModalPresenter';
import { LumetraPortal, LumetraPortalHostNames } from '../../components/portal';
import { useLumetraTheme } from '../../provider';
import { SCREEN_HEIGHT, scaleHeight } from '../../scaling';
import { useLumetraToaster } from '../../toaster';
import { CustomView, LoggingDeleteDialog } from '../LoggingComponentsIndex';
import { LoggingNavigation } from '../screens/LoggingNavigation';
import { loggingBottomSheetRef } from './loggingBottomSheetRef';
import { LoggingSheetController } from './LoggingSheetController';
import { SnapSheet } from './SnapSheet';
import type { ILoggingBottomSheetRef, LoggingBottomSheetProps } from './types';
import { useLoggingBottomSheetPropsStore } from './useLoggingBottomSheetPropsStore';

const isIos = systemName === 'ios';
const SLIDE_MS = isIos ? 300 : 800;
const BACKDROP_OPACITY = 0.6;

/**
 * Logs period, symptoms, weight and more for one day. Logs are staged, and saved together when the user closes it.
 *
 * The host registers "IPeriodApiService", "IHealthKitService", the tab handlers under "ILoggingTabHandler", the
 * command handlers and query executors of this folder, and an executor for `GetSummaryHeaderDataQuery`.
 *
 * @example
 * <LoggingBottomSheet ref={sheet} onClose={() => sheet.current?.resetBottomSheetState()} />
 * sheet.current?.show({ date, availableLoggingTabIds, customLoggingTabIds: null });
 */
export function LoggingBottomSheet({
  ref,
  ...props
}: LoggingBottomSheetProps & { ref?: Ref<ILoggingBottomSheetRef> }) {
  const { themeValueProvider } = useLumetraTheme();
  const { showErrorMessage } = useLumetraToaster();
  const { top } = useSafeAreaInsets();
  // The state initializer runs once, so one controller serves the component for its whole life,
  // and both handles below keep their identity.
  const [controller] = useState(() => new LoggingSheetController(isIos, showErrorMessage));
  const { config, isVisible, isSaving, opening } = useStore(controller.state);
  // Stays true after `isVisible` turns false, so that the modal is still mounted while it plays
  // its exit. `onHidden` ends it.
  const [isPresent, setIsPresent] = useState(false);

  useImperativeHandle(ref, () => controller.hostHandle, [controller]);
  useImperativeHandle(loggingBottomSheetRef, () => controller.screenHandle, [controller]);
  // Also for every opening, because a reset empties the store.
  useLayoutEffect(() => useLoggingBottomSheetPropsStore.getState().set(props), [props, opening]);

  // Set during the render and not in an effect: React renders again at once, and the modal mounts
  // without a committed empty pass in between.
  if (isVisible && !isPresent) setIsPresent(true);
  if (!isPresent) return null;

  // The key remounts the screens for each opening. New tab ids for a visible sheet change `config`
  // but not `opening`, so the screens then keep their state. After a reset there is no config, and
  // a plain surface fills the sheet, for example while it still slides out on Android after
  // `onClose` has reset it.
  const content = (
    // Anything logged during the save would be shown as saved and then lost.
    <View {...{ inert: isSaving }} style={[styles.fill, isSaving && styles.untouchable]}>
      {config ? (
        <LoggingNavigation key={opening} {...config} onCustomizeButtonPress={props.onCustomizeButtonPress} />
      ) : (
        <CustomView style={styles.fill} />
      )}
    </View>
  );

  // The dialog is mounted only together with the sheet, so its ref is empty while the sheet is
  // gone.
  return (
    <>
      <LumetraPortal hostName={LumetraPortalHostNames.ModalHost} isModal>
        <ModalPresenter
          isVisible={isVisible}
          position="bottom"
          swipeDirections={[]}
          backdropColor={themeValueProvider.getColor('modalBackdropColor')}
          backdropOpacity={BACKDROP_OPACITY}
          entry={modalEntries.slideInUp}
          exit={modalExits.slideOutDown}
          entryMs={SLIDE_MS}
          exitMs={SLIDE_MS}
          onWillShow={() => controller.setMoving(true)}
          onShown={() => controller.setMoving(false)}
          onHidden={() => {
            // If the sheet has been made visible again by now, the check during the next render
            // sets this back to true.
            setIsPresent(false);
            controller.onHidden();
          }}
          onSwiped={controller.slideOut}
          onBackdropPress={isIos ? controller.slideOut : controller.screenHandle.hide}
          onDismiss={isIos ? controller.slideOut : () => {}}
          style={isIos ? undefined : { paddingTop: top + scaleHeight(24) }}
        >
          {isIos ? (
            <SnapSheet resetKey={config} onMove={controller.setMoving} onDragAway={controller.slideOut}>
              {content}
            </SnapSheet>
          ) : (
            <View style={styles.fullScreen}>{content}</View>
          )}
        </ModalPresenter>
      </LumetraPortal>
      <LoggingDeleteDialog />
    </>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  untouchable: { pointerEvents: 'none' },
  fullScreen: { height: SCREEN_HEIGHT, flexShrink: 1 },
});
