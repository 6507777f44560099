import { useEffect, useImperativeHandle, useLayoutEffect, useState, type ReactNode, type Ref } from 'react';
import { Platform, StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { useLumetraTheme } from '../../provider';
import { scaleHeight, scaleWidth } from '../../scaling';
import type { LumetraThemeValueProvider } from '../../theme';
import { LumetraContainer } from '../container';
import { LumetraPortal, LumetraPortalHostNames } from '../portal';
import { LumetraModalService, type LumetraModalRef } from './LumetraModalService';
import { modalEntries, modalExits, type ModalEntry, type ModalExit } from './modalAnimations';
import { ModalHandle } from './ModalHandle';
import { ModalPresenter } from './ModalPresenter';
import type { SwipeDirection } from './useModalSwipe';

export interface LumetraModalProps {
  ref?: Ref<LumetraModalRef>;
  /** A card in the middle, or a sheet that rises from the bottom edge. */
  position?: 'center' | 'bottom';
  /** No swipe closes the modal, nor does a press on a sheet's backdrop. */
  swipeDisabled?: boolean;
  /** Directions in which a swipe closes the modal. */
  swipeDirection?: SwipeDirection | readonly SwipeDirection[];
  /** 0 gives an invisible backdrop that still takes presses. */
  backdropOpacity?: number;
  /** By default a sheet slides up and a card pops in. */
  animationIn?: ModalEntry;
  /** By default a sheet slides down and a card fades. */
  animationOut?: ModalExit;
  /** Milliseconds; 0.1 shows the modal at once. */
  animationInTiming?: number;
  /** Milliseconds; 0.1 removes the modal at once. */
  animationOutTiming?: number;
  /** Called when the entry animation starts. */
  onModalWillShow?: () => void;
  /** Called when the entry animation has finished. */
  onModalShow?: () => void;
  /** Called when the exit animation starts, whatever closed the modal. */
  onModalWillHide?: () => void;
  /** Called when the exit animation has finished, whatever closed the modal. The content is then unmounted. */
  onModalHide?: () => void;
  /** Called for every backdrop press, after the modal has handled it. */
  onBackdropPress?: () => void;
  /** Replaces the modal's own handling of Escape and the back button. */
  onDismissRequest?: () => void;
  /** The portal host in which the modal renders. */
  portalHostName?: string;
  /** Renders in place instead of in a portal host. */
  disablePortal?: boolean;
  /** Merged last onto the card of a centred modal. */
  centerModalChildrenContainerStyle?: StyleProp<ViewStyle>;
  /** No grab bar on a sheet. */
  disabledIndicator?: boolean;
  testID?: string;
  /** Mounted on every opening and unmounted after closing. */
  children?: ReactNode;
}

const ENTRY_MS = 300;
const EXIT_MS = 200;

const designer = (theme: LumetraThemeValueProvider) => ({
  backdrop: theme.getColor('modalBackdropColor'),
  grabBar: theme.getColor('modalIndicatorColor'),
});

/**
 * A card or a bottom sheet over a dimmed screen, opened and closed through its ref.
 *
 * @example
 * const sheet = useRef<LumetraModalRef>(null);
 * <LumetraModal ref={sheet} position="bottom" onModalHide={forgetInput}>…</LumetraModal>
 * sheet.current?.show();
 */
export function LumetraModal({
  ref,
  position = 'center',
  swipeDisabled = false,
  swipeDirection = 'down',
  backdropOpacity = 0.48,
  animationIn = position === 'bottom' ? 'slideInUp' : 'popIn',
  animationOut = position === 'bottom' ? 'slideOutDown' : 'popOut',
  animationInTiming = ENTRY_MS,
  animationOutTiming = EXIT_MS,
  onModalWillShow,
  onModalShow,
  onModalWillHide,
  onModalHide,
  onBackdropPress,
  onDismissRequest,
  portalHostName = LumetraPortalHostNames.ModalHost,
  disablePortal = false,
  centerModalChildrenContainerStyle,
  disabledIndicator = false,
  testID,
  children,
}: LumetraModalProps) {
  const { themeValueProvider } = useLumetraTheme();
  const { top, bottom } = useSafeAreaInsets();
  const colors = designer(themeValueProvider);
  const [isVisible, setIsVisible] = useState(false);
  const [isPresent, setIsPresent] = useState(false);
  const [handle] = useState(() => new ModalHandle(setIsVisible));

  useImperativeHandle(ref, () => handle, [handle]);
  useEffect(() => {
    const id = LumetraModalService.attachModal({ current: handle });
    return () => LumetraModalService.detachModal(id);
  }, [handle]);
  useLayoutEffect(() => (isPresent ? handle.onMount() : undefined), [isPresent, handle]);

  if (isVisible && !isPresent) setIsPresent(true);
  if (!isPresent) return null;

  const modal = (
    <ModalPresenter
      testID={testID}
      isVisible={isVisible}
      position={position}
      swipeDirections={swipeDisabled ? [] : [swipeDirection].flat()}
      backdropColor={colors.backdrop}
      backdropOpacity={backdropOpacity}
      entry={modalEntries[animationIn]}
      exit={modalExits[animationOut]}
      entryMs={animationInTiming}
      exitMs={animationOutTiming}
      onWillShow={onModalWillShow}
      onShown={onModalShow}
      onWillHide={onModalWillHide}
      onHidden={() => {
        setIsPresent(false);
        onModalHide?.();
      }}
      onSwiped={handle.hide}
      onBackdropPress={() => {
        if (position === 'bottom' && !swipeDisabled) handle.hide();
        onBackdropPress?.();
      }}
      onDismiss={() => {
        if (onDismissRequest) onDismissRequest();
        // When swiping is disabled, Escape and the back button only notify the owner.
        else if (swipeDisabled) onBackdropPress?.();
        else handle.hide();
      }}
      style={
        position === 'center'
          ? { paddingHorizontal: scaleWidth(16), paddingBottom: Platform.OS === 'ios' ? bottom : 0 }
          : // On a phone that lies on its side, a sheet would otherwise leave nothing of its backdrop to press.
            { paddingTop: Math.max(top, scaleWidth(48)) }
      }
    >
      {position === 'center' ? (
        <LumetraContainer style={[styles.card, centerModalChildrenContainerStyle]}>
          {children}
        </LumetraContainer>
      ) : (
        <>
          {!disabledIndicator && <View style={[styles.grabBar, { backgroundColor: colors.grabBar }]} />}
          <LumetraContainer style={styles.sheet}>{children}</LumetraContainer>
        </>
      )}
    </ModalPresenter>
  );
  return disablePortal ? (
    modal
  ) : (
    <LumetraPortal hostName={portalHostName} isModal>
      {modal}
    </LumetraPortal>
  );
}

const styles = StyleSheet.create({
  card: { flexShrink: 1, borderRadius: scaleWidth(14), overflow: 'hidden' },
  sheet: {
    flexShrink: 1,
    borderTopStartRadius: scaleWidth(10),
    borderTopEndRadius: scaleWidth(10),
    overflow: 'hidden',
  },
  grabBar: {
    alignSelf: 'center',
    width: scaleWidth(32),
    height: scaleHeight(4),
    borderRadius: scaleWidth(4),
    marginBottom: scaleHeight(8),
  },
});
