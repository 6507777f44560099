import { AwaitableAlert, watchSignedInUser } from '@orlenta/lumetra';
import {
  openPermissionSettings,
  type PhotoSource,
  pickPhoto,
  putFile,
  requestPhotoPermission,
  systemName,
} from '@orlenta/platform';

import { DotEnv } from '#/config/DotEnv';
import { ErrorNames } from '#/constants/errorNames';
import { resolveService } from '#/services/serviceLocator';

const MAX_SIDE_PIXELS = 500;

type UploadResult =
  { isSuccessful: true; imageUrl: string } | { isSuccessful: false; errorMessage?: string | null };

/** Our own back end is the object store, unless the build names another one. */
function publicAddressOf(bucket: string, fileName: string): string {
  return DotEnv.OBJECT_STORE_HOST
    ? `https://${bucket}.${DotEnv.OBJECT_STORE_HOST}/${fileName}`
    : `${DotEnv.VELORA_IDENTITY_API_HOST}/${bucket}/${fileName}`;
}

/** Gets a profile picture from the camera or the photo library, and uploads it. */
export class ProfilePictureManager {
  private readonly identityApi = resolveService('IdentityApiService');
  private readonly crashlytics = resolveService('ICrashlyticsService');
  private readonly localization = resolveService('ILocalizationService');

  /** The local address of the picture; null when none was chosen. Rejects for a file that is no picture. */
  async launchImagePicker(kind: PhotoSource): Promise<string | null> {
    const isCamera = kind === 'camera';
    if (!(await (isCamera ? this.ensureHasCameraPermission() : this.ensureHasGalleryPermission()))) {
      this.showGalleryAndCameraPermissionAlert();
      return null;
    }
    const { isCancelled, uris } = await (isCamera ? this.getImageFromCamera() : this.getImageFromLibrary());
    return (!isCancelled && uris.length === 1 && uris[0]) || null;
  }

  /** Fails when the user changes during the upload: the address must not be saved in the next user's profile. */
  async uploadImageToS3(uri: string): Promise<UploadResult> {
    const isSameUser = watchSignedInUser();
    const response = await this.identityApi.uploadFile();
    if (!response.isSuccessful) return { isSuccessful: false, errorMessage: response.error.errorMessage };
    const { url, bucket, fileName } = { ...response.data };
    if (!url || !bucket || !fileName) return { isSuccessful: false };

    const isStored = await putFile(url, { uri, type: 'image/jpg', name: fileName });
    return isStored && isSameUser()
      ? { isSuccessful: true, imageUrl: publicAddressOf(bucket, fileName) }
      : { isSuccessful: false };
  }

  async ensureHasGalleryPermission(): Promise<boolean> {
    return systemName === 'android' || this.requestPermission('imageLibrary');
  }

  ensureHasCameraPermission(): Promise<boolean> {
    return this.requestPermission('camera');
  }

  showGalleryAndCameraPermissionAlert(): void {
    const text = (part: 'title' | 'description' | 'ok' | 'goSettings') =>
      this.localization.localize(`cameraAccessPermission_popUp_${part}_text`);
    void AwaitableAlert(text('title'), text('description'), [
      { text: text('ok'), style: 'cancel' },
      { text: text('goSettings'), onPress: () => void openPermissionSettings() },
    ]);
  }

  getImageFromCamera() {
    return pickPhoto('camera', MAX_SIDE_PIXELS);
  }

  getImageFromLibrary() {
    return pickPhoto('imageLibrary', MAX_SIDE_PIXELS);
  }

  private requestPermission(source: PhotoSource): Promise<boolean> {
    return requestPhotoPermission(source).catch((error: unknown) => {
      this.crashlytics.recordError(error, ErrorNames.ProfilePictureManagerShowIosLibraryPermission);
      return false;
    });
  }
}
