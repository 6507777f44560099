import { requestStoreReview, type StoreReviewConfig } from '@orlenta/platform';
import { useState, type ReactNode, type Ref } from 'react';
import { StyleSheet, View } from 'react-native';

import { IcCircularClose } from '../../icons';
import { LumetraText, LumetraTouchable } from '../../primitives';
import { useLocalization } from '../../provider';
import { scaleHeight, scaleWidth } from '../../scaling';
import { LumetraButton } from '../button';
import { LumetraContainer } from '../container';
import { useControlName } from '../controlName';
import { LumetraModal, type LumetraModalProps, type LumetraModalRef } from '../modal';
import { ModalTitle } from '../modal/ModalTitle';

export interface LumetraRatingModalProps extends Pick<
  LumetraModalProps,
  'onModalShow' | 'onModalHide' | 'testID'
> {
  ref?: Ref<LumetraModalRef>;
  /** The store review settings. */
  config: StoreReviewConfig;
  /** The user declined. The owner must close the modal. */
  onCancel?: (reason: 'dialog_backdrop' | 'later_button' | 'cancel_button') => void;
  /** The store review was shown. The owner must close the modal. */
  onSuccess?: () => void;
  /** The store review is unavailable. The modal stays open. */
  onFailure?: () => void;
  /** The texts have defaults, except the description. */
  title?: string;
  /** Text under the title. */
  description?: string;
  /** Title of the button that starts the store review. */
  confirmButtonText?: string;
  /** Title of the "later" button. */
  cancelButtonText?: string;
  /** Drawn above the title. */
  children?: ReactNode;
  /** True by default. */
  isCloseButtonVisible?: boolean;
}

/** Asks for a rating in the store. */
export function LumetraRatingModal({
  ref,
  config,
  onCancel,
  onSuccess,
  onFailure,
  title,
  description,
  confirmButtonText,
  cancelButtonText,
  children,
  isCloseButtonVisible = true,
  onModalShow,
  onModalHide,
  testID,
}: LumetraRatingModalProps) {
  const { localize } = useLocalization();
  const nameOf = useControlName();
  const [isConfirmDisabled, setIsConfirmDisabled] = useState(false);

  const confirm = async () => {
    setIsConfirmDisabled(true);
    const isShown = await requestStoreReview(config);
    if (isShown) onSuccess?.();
    else onFailure?.();
    setIsConfirmDisabled(false);
  };

  return (
    <LumetraModal
      ref={ref}
      testID={testID}
      position="center"
      swipeDisabled
      onBackdropPress={() => onCancel?.('dialog_backdrop')}
      onDismissRequest={() => onCancel?.('cancel_button')}
      onModalShow={onModalShow}
      onModalHide={() => {
        setIsConfirmDisabled(false);
        onModalHide?.();
      }}
    >
      <LumetraContainer backgroundColor="ratingModalBackgroundColor" style={styles.card}>
        {children}
        <View style={styles.content}>
          <ModalTitle>
            <LumetraText variant="headline2" margin={{ right: isCloseButtonVisible ? scaleWidth(28) : 0 }}>
              {title || localize('storeRatingSheet_title_text')}
            </LumetraText>
          </ModalTitle>
          <LumetraText variant="body1Regular" margin={{ top: scaleHeight(12) }}>
            {description}
          </LumetraText>
          <LumetraButton
            size="large"
            title={confirmButtonText || localize('storeRatingSheet_ctaButton_text')}
            disabled={isConfirmDisabled}
            onPress={confirm}
            margin={{ top: scaleHeight(24) }}
          />
          <LumetraButton
            variant="text-only"
            title={cancelButtonText || localize('storeRatingSheet_rejectButton_text')}
            onPress={() => onCancel?.('later_button')}
            margin={{ vertical: scaleHeight(8) }}
          />
        </View>
        {isCloseButtonVisible && (
          <LumetraTouchable
            accessibilityLabel={nameOf('close')}
            onPress={() => onCancel?.('cancel_button')}
            style={styles.close}
          >
            <IcCircularClose size="large" />
          </LumetraTouchable>
        )}
      </LumetraContainer>
    </LumetraModal>
  );
}

const styles = StyleSheet.create({
  card: { borderRadius: scaleWidth(14), overflow: 'hidden' },
  content: { paddingTop: scaleHeight(24), paddingHorizontal: scaleWidth(24) },
  close: { position: 'absolute', top: scaleHeight(16), end: scaleWidth(16) },
});
