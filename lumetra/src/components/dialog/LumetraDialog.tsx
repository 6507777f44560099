import { useImperativeHandle, useRef, type ReactNode, type Ref } from 'react';
import { StyleSheet, View } from 'react-native';

import { LumetraText } from '../../primitives';
import { useLumetraTheme } from '../../provider';
import { scaleHeight, scaleWidth } from '../../scaling';
import type { LumetraThemeValueProvider } from '../../theme';
import { LumetraButton, type LumetraButtonProps, type LumetraButtonVariant } from '../button';
import { LumetraContainer } from '../container';
import { LumetraModal, type LumetraModalRef } from '../modal';
import { ModalTitle } from '../modal/ModalTitle';

export interface LumetraDialogRef {
  showDialog: () => void;
  hideDialog: () => void;
}

/** A dialog button accepts all props of `LumetraButton`. */
export interface LumetraDialogButton extends Omit<LumetraButtonProps, 'variant'> {
  /** The variant of the button. A "text-only" one is always large. */
  type: LumetraButtonVariant;
  /** Whether a press closes the dialog; true by default. */
  hideOnPress?: boolean;
}

export interface LumetraDialogProps {
  ref?: Ref<LumetraDialogRef>;
  /** A text becomes the title; anything else is drawn as it is. */
  header?: ReactNode;
  /** Text under the title. */
  description?: string;
  /** From top to bottom. */
  buttons?: readonly LumetraDialogButton[];
  /** Called after the dialog has closed. */
  onDialogClosed?: () => void;
}

/** Short enough to show and hide the dialog without a visible animation. */
const INSTANT_DURATION_MS = 0.1;

const designer = (theme: LumetraThemeValueProvider) => ({
  title: theme.getColor('dialogTitleTextColor'),
  description: theme.getColor('dialogDescriptionTextColor'),
});

/**
 * A message box with buttons. Only a button or `hideDialog` closes it.
 *
 * @example
 * const dialog = useRef<LumetraDialogRef>(null);
 * <LumetraDialog
 *   ref={dialog}
 *   header={localize('deleteTitle')}
 *   buttons={[{ type: 'error', title: localize('delete'), onPress: remove }]}
 * />
 * dialog.current?.showDialog();
 */
export function LumetraDialog({
  ref,
  header,
  description,
  buttons = [],
  onDialogClosed,
}: LumetraDialogProps) {
  const { themeValueProvider } = useLumetraTheme();
  const colors = designer(themeValueProvider);
  const modal = useRef<LumetraModalRef>(null);
  useImperativeHandle(ref, () => ({
    showDialog: () => modal.current?.show(),
    hideDialog: () => modal.current?.hide(),
  }));

  const title =
    typeof header === 'string' ? (
      <LumetraText variant="headline2" color={colors.title}>
        {header}
      </LumetraText>
    ) : (
      header
    );
  const bottom = buttons.at(-1)?.type === 'text-only' ? 8 : 24;

  return (
    <LumetraModal
      ref={modal}
      position="center"
      swipeDisabled
      animationIn="fadeIn"
      animationOut="fadeOut"
      animationInTiming={INSTANT_DURATION_MS}
      animationOutTiming={INSTANT_DURATION_MS}
      onModalHide={onDialogClosed}
    >
      <LumetraContainer style={styles.card}>
        <ModalTitle>{title}</ModalTitle>
        <LumetraText variant="body1Regular" color={colors.description} margin={{ top: scaleHeight(12) }}>
          {description}
        </LumetraText>
        {buttons.length > 0 && (
          <View style={[styles.buttons, { marginBottom: scaleHeight(bottom) }]}>
            {buttons.map(({ type, size = 'large', hideOnPress = true, onPress, ...button }, index) => (
              <LumetraButton
                key={index}
                margin={{ top: index > 0 ? scaleHeight(8) : 0 }}
                {...button}
                variant={type}
                size={type === 'text-only' ? 'large' : size}
                onPress={() => {
                  onPress?.();
                  if (hideOnPress) modal.current?.hide();
                }}
              />
            ))}
          </View>
        )}
      </LumetraContainer>
    </LumetraModal>
  );
}

const styles = StyleSheet.create({
  card: { paddingTop: scaleWidth(24), paddingHorizontal: scaleWidth(24), borderRadius: scaleWidth(14) },
  buttons: { width: '100%', marginTop: scaleHeight(24) },
});
