/*
 * Shows a centred modal with a title row, a scrollable body of release notes and two buttons laid
 * over its bottom edge. The parent drives it through the ref: `show` stores the details, sets a
 * flag and opens the inner modal, and `hide` clears the flag and closes it. The flag is kept apart
 * from the rendered state, so that `isDisplaying` is right immediately after either call. The
 * measured height of the buttons flows back into the body's padding.
 */
import { type ReactNode, type Ref, useEffect, useImperativeHandle, useRef, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { LumetraText } from '../../../primitives';
import { useLumetraTheme } from '../../../provider';
import { scaleHeight, scaleWidth } from '../../../scaling';
import { LumetraButton } from '../../button';
import { VerticalGradient } from '../../gradientFill/VerticalGradient';
import { LumetraModal, type LumetraModalRef } from '../../modal';
import { LumetraModalService } from '../../modal/LumetraModalService';
import { ModalTitle } from '../../modal/ModalTitle';
import { type VersionChange, VersionDetailList } from './VersionDetailList';

export interface LumetraVersionDetails {
  versionLabel: string;
  description?: string;
  /**
   * Missing or empty, the list of changes is left out.
   */
  data?: readonly VersionChange[];
}

export interface LumetraVersionDetailModalRef {
  /**
   * A call while the modal is open replaces the details.
   */
  show(details: LumetraVersionDetails): void;
  hide(): void;
  /**
   * Tells what was last asked for, not what is on screen: it is false as soon as `hide` is called,
   * even if the modal is still closing.
   */
  isDisplaying(): boolean;
}

export interface LumetraVersionDetailModalProps {
  /**
   * A caller that passes its own button handler has to call `hide` through this ref if the press
   * should also close the modal.
   */
  ref?: Ref<LumetraVersionDetailModalRef>;
  /** Already translated. */
  localizationItems: { title: string; primaryButtonText: string; textOnlyButtonText: string };
  /** Drawn above the title. */
  header?: ReactNode;
  /** Replaces the button's default, which hides the modal. */
  onPrimaryButtonPress?: () => void;
  /** Replaces the button's default, which hides the modal. */
  onTextOnlyButtonPress?: () => void;
  /** The modal has finished appearing. */
  onShow?: () => void;
  /** Called after the modal has closed. */
  onHide?: () => void;
}

const FADE_HEIGHT = scaleHeight(12);
/**
 * Both stops are white and differ only in alpha, so the blend does not pass through grey. The
 * lower one must match the background of `solid`, or an edge would show between them.
 */
const FADE = [
  [0, 'rgba(255,255,255,0)'],
  [1, 'rgba(255,255,255,1)'],
] as const;

/**
 * Shows the release notes of a new version. Neither a swipe nor the backdrop closes it.
 *
 * @example
 * <LumetraVersionDetailModal ref={whatsNew} localizationItems={texts} />
 * whatsNew.current?.show({ versionLabel: '2.4', data: changes });
 */
export function LumetraVersionDetailModal({
  ref,
  localizationItems: texts,
  ...props
}: LumetraVersionDetailModalProps) {
  const { themeValueProvider } = useLumetraTheme();
  const modal = useRef<LumetraModalRef>(null);
  // A ref changes at once and without a render, whereas state would still give the old value to a
  // caller that asks in the same tick.
  const isDisplaying = useRef(false);
  // Undefined until the first `show`. `hide` leaves it alone, so the texts do not vanish while the
  // modal closes.
  const [details, setDetails] = useState<LumetraVersionDetails>();
  // Zero until the first layout has measured the buttons; it then includes the fade above them.
  const [buttonsHeight, setButtonsHeight] = useState(0);

  const hide = () => {
    isDisplaying.current = false;
    modal.current?.hide();
  };
  // There is no dependency list, so the handle is rebuilt after each render. A handle that the
  // parent kept from earlier still works, because its functions use only refs and a state setter.
  useImperativeHandle(ref, () => ({
    show: (newDetails) => {
      setDetails(newDetails);
      isDisplaying.current = true;
      modal.current?.show();
    },
    hide,
    isDisplaying: () => isDisplaying.current,
  }));
  // `hideAllModals` must clear the flag at once; the modal's own callbacks come only after a render.
  useEffect(() => {
    // The service is given an object shaped like a ref. Its `hide` only clears the flag and does
    // not close the inner modal. The id is kept so that unmounting removes exactly this entry.
    const id = LumetraModalService.attachModal({
      current: { hide: () => (isDisplaying.current = false) },
    });
    return () => LumetraModalService.detachModal(id);
  }, []);

  // The empty default lets the length be read before any details exist. The description has a
  // bottom margin only when no list follows it.
  const changes = details?.data ?? [];
  return (
    <LumetraModal
      ref={modal}
      position="center"
      swipeDisabled
      onModalShow={props.onShow}
      onModalHide={props.onHide}
    >
      {props.header}
      <View style={styles.titleRow}>
        <View style={styles.title}>
          <ModalTitle>
            <LumetraText
              variant="headline2"
              color={themeValueProvider.getColor('versionDetailModalTitleColor')}
            >
              {texts.title}
            </LumetraText>
          </ModalTitle>
        </View>
        <LumetraText
          variant="overlineRegular"
          color={themeValueProvider.getColor('versionDetailModalTopRightLabelColor')}
          alignSelf="center"
        >
          {details?.versionLabel}
        </LumetraText>
      </View>
      <ScrollView
        tabIndex={0}
        showsVerticalScrollIndicator={false}
        style={styles.body}
        contentContainerStyle={[styles.bodyContent, { paddingBottom: buttonsHeight }]}
      >
        {!!details?.description && (
          <LumetraText
            variant="body2Regular"
            color={themeValueProvider.getColor('versionDetailModalDescriptionColor')}
            margin={{ top: scaleHeight(8), bottom: changes.length ? 0 : scaleHeight(12) }}
          >
            {details.description}
          </LumetraText>
        )}
        {changes.length > 0 && <VersionDetailList changes={changes} />}
      </ScrollView>
      <View
        style={styles.buttons}
        onLayout={({ nativeEvent }) => setButtonsHeight(nativeEvent.layout.height)}
      >
        <View style={styles.fade}>
          <VerticalGradient stops={FADE} />
        </View>
        <View style={styles.solid}>
          <LumetraButton
            size="large"
            title={texts.primaryButtonText}
            onPress={props.onPrimaryButtonPress ?? hide}
          />
          <LumetraButton
            variant="text-only"
            size="large"
            title={texts.textOnlyButtonText}
            margin={{ vertical: scaleHeight(8) }}
            onPress={props.onTextOnlyButtonPress ?? hide}
          />
        </View>
      </View>
    </LumetraModal>
  );
}

/**
 * `buttons` is positioned absolutely and covers the end of the body; the body's bottom padding
 * equals its height, so the last lines can be scrolled out from under it. Without growth and with
 * a maximum height, the body is only as tall as short notes need, while longer ones scroll.
 */
const styles = StyleSheet.create({
  titleRow: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: scaleWidth(8),
    marginTop: scaleHeight(24),
    marginBottom: scaleHeight(8),
    paddingHorizontal: scaleWidth(24),
  },
  title: { flex: 1 },
  body: { flexGrow: 0, maxHeight: scaleHeight(400) },
  bodyContent: { paddingHorizontal: scaleWidth(24) },
  buttons: { position: 'absolute', start: 0, end: 0, bottom: 0 },
  fade: { height: FADE_HEIGHT },
  solid: { paddingHorizontal: scaleWidth(24), backgroundColor: 'white' },
});
