import {
  type LocalizationKey,
  type LumetraModalRef,
  LumetraPubSub,
  LumetraRatingModal,
  type LumetraRatingModalProps,
  useLocalization,
  useLumetraToaster,
} from '@orlenta/lumetra';
import { openLink } from '@orlenta/platform';
import { useEffect, useImperativeHandle, useRef } from 'react';
import { Platform } from 'react-native';

import { Events } from '#/constants/events';
import { RateUsModalClosedPubSubData } from '#/messages';
import { logEvent } from '#/services/events/logEvent';
import { useService } from '#/services/serviceLocator';

import { config, rateUsModalRef } from './rateUs';

const DETAILS_PAGE = `market://details?id=${encodeURIComponent(config.GooglePackageName)}`;

const announceClosed = () => void LumetraPubSub.publish(new RateUsModalClosedPubSubData());

/** Asks for a rating in the store. Mounted once; `rateUsModalRef` opens it. */
export function RateUsModal() {
  const { localize, languageTag } = useLocalization();
  const { showErrorMessage } = useLumetraToaster();
  const storage = useService('IDeviceStorage');
  const remoteConfig = useService('IRemoteConfigJsonGetter');
  const modal = useRef<LumetraModalRef>(null);
  const isOpen = useRef(false);

  const hide = () => {
    isOpen.current = false;
    modal.current?.hide();
    announceClosed();
  };
  useImperativeHandle(rateUsModalRef, () => ({
    show() {
      isOpen.current = true;
      modal.current?.show();
    },
    hide,
  }));
  // The pop-up queue waits for the message, also when a sign-out takes the dialog away.
  useEffect(() => () => void (isOpen.current && announceClosed()), []);

  const onCancel: LumetraRatingModalProps['onCancel'] = (reason) => {
    if (reason === 'dialog_backdrop' || !isOpen.current) return;
    logEvent(Events.RATING_MODAL_ANSWERED, { result: reason === 'cancel_button' ? 'close' : 'no' });
    hide();
  };

  const onSuccess = () => {
    hide();
    // In a browser the rating call itself has opened the store's page.
    if (Platform.OS !== 'android' || storage.getItem('RateUsEntry')?.hasSeenNativeRatingModal) return;
    // A phone without the store app has no page to open.
    openLink(DETAILS_PAGE).catch(() => {});
  };

  const buttonKey = remoteConfig.get('rate_us_config').rateUsModalCtaButtonKey;
  const remoteButtonText = buttonKey && remoteConfig.get('localizations_config')[languageTag]?.[buttonKey];

  return (
    <LumetraRatingModal
      ref={modal}
      config={config}
      title={localize('rateUsModal_title_text')}
      description={localize('rateUsModal_description_text')}
      confirmButtonText={
        remoteButtonText || localize((buttonKey || 'rateUsModal_ctaButton_text') as LocalizationKey)
      }
      cancelButtonText={localize('rateUsModal_rejectButton_text')}
      onCancel={onCancel}
      onSuccess={onSuccess}
      onFailure={() => showErrorMessage(localize('store_notAvailable'))}
      // `LumetraModalService` closes the dialog without `onCancel`.
      onModalHide={() => isOpen.current && hide()}
    />
  );
}
