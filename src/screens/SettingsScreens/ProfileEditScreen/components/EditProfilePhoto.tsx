import {
  ChangeProfilePhotoCommand,
  DeleteProfilePhotoCommand,
  IcPhotoCamera,
  IcPhotoGallery,
  IcRemove,
  LumetraListItem,
  LumetraModal,
  type LumetraModalRef,
  LumetraPressable,
  LumetraSectionTitle,
  ModalTitle,
  scaleHeight,
  scaleWidth,
  useLocalization,
  useLumetraToaster,
} from '@orlenta/lumetra';
import type { PhotoSource } from '@orlenta/platform';
import { type Ref, useEffect, useImperativeHandle, useRef, useState } from 'react';
import { Platform, StyleSheet, View } from 'react-native';

import { Events } from '#/constants/events';
import { useCommand, useFailureMessage } from '#/hooks';
import { logEvent } from '#/services/events/logEvent';
import { resolveService } from '#/services/serviceLocator';
import { useAuthenticationStore } from '#/stores';
import { ProfilePictureManager } from '#/utilities/ProfilePictureManager';

import { PICTURE_SIZE, ProfileEditProfilePicture, type ProfilePictureRef } from './ProfileEditProfilePicture';

async function savePhoto(manager: ProfilePictureManager, uri: string) {
  const upload = await manager.uploadImageToS3(uri);
  if (!upload.isSuccessful) return { result: false, errorMessage: upload.errorMessage ?? undefined };
  const command = new ChangeProfilePhotoCommand(upload.imageUrl);
  await resolveService('ICommandBus').sendAsync(command);
  if (command.result) logEvent(Events.CHANGE_PROFILE_PICTURE);
  return command;
}

/** The profile picture, and the sheet that changes or removes it. */
export function EditProfilePhoto({ ref }: { ref?: Ref<{ show(): void }> }) {
  const { localize } = useLocalization();
  const { showSuccessMessage } = useLumetraToaster();
  const showFailure = useFailureMessage();
  const { send, isBusy } = useCommand();
  const hasPhoto = useAuthenticationStore((state) => state.userInfo?.imageUrl != null);
  const [manager] = useState(() => new ProfilePictureManager());
  const sheet = useRef<LumetraModalRef>(null);
  const picture = useRef<ProfilePictureRef>(null);
  const isOpeningPicker = useRef(false);

  const show = () => sheet.current?.show();
  useImperativeHandle(ref, () => ({ show }));
  useEffect(() => {
    if (isBusy) picture.current?.startLoadingAnimation();
    else picture.current?.stopLoadingAnimation();
  }, [isBusy]);

  const change = async (source: PhotoSource) => {
    if (isOpeningPicker.current) return;
    isOpeningPicker.current = true;
    const closing = Promise.resolve(sheet.current?.hide()).then(() => (isOpeningPicker.current = false));
    // Safari opens a file dialog only during the press.
    if (Platform.OS !== 'web') await closing;
    if (!sheet.current) return;

    const uri = await manager.launchImagePicker(source).catch(() => showFailure());
    if (uri && (await send(() => savePhoto(manager, uri)))) {
      showSuccessMessage(localize('editProfilePicture_successMessage_text'));
    }
  };
  const remove = async () => {
    if (await send(new DeleteProfilePhotoCommand())) sheet.current?.hide();
  };

  const title = localize('pictureBottomSheet_title_text_UC');
  return (
    <>
      <LumetraPressable
        accessibilityLabel={title}
        aria-busy={isBusy}
        onPress={() => isBusy || show()}
        style={styles.picture}
      >
        <ProfileEditProfilePicture ref={picture} />
      </LumetraPressable>
      <LumetraModal ref={sheet} position="bottom">
        <View style={styles.sheet}>
          <ModalTitle>
            <LumetraSectionTitle margin={{ bottom: scaleHeight(8) }}>{title}</LumetraSectionTitle>
          </ModalTitle>
          {hasPhoto && (
            <LumetraListItem
              LeftIcon={IcRemove}
              label={localize('pictureBottomSheet_remove_text')}
              disabled={isBusy}
              onPress={remove}
            />
          )}
          <LumetraListItem
            LeftIcon={IcPhotoCamera}
            label={localize('pictureBottomSheet_camera_text')}
            disabled={isBusy}
            onPress={() => change('camera')}
          />
          <LumetraListItem
            LeftIcon={IcPhotoGallery}
            label={localize('pictureBottomSheet_gallery_text')}
            disabled={isBusy}
            onPress={() => change('imageLibrary')}
          />
        </View>
      </LumetraModal>
    </>
  );
}

const styles = StyleSheet.create({
  picture: { width: PICTURE_SIZE, marginTop: scaleHeight(16) },
  sheet: { padding: scaleWidth(24) },
});
