import { copyText } from '../clipboard';
import type { AppShare, ShareContent, ShareOutcome, SocialApp } from './types';

export type * from './types';

const FILE_NAME = 'orlenta.png';

/** Decoded by hand: a content security policy may forbid fetching a data URI. */
function fileOf(dataUri: string): File {
  const bytes = Uint8Array.from(atob(dataUri.slice(dataUri.indexOf(',') + 1)), (char) => char.charCodeAt(0));
  return new File([bytes], FILE_NAME, { type: 'image/png' });
}

async function shareWithoutSheet({ imageUri, message, url }: ShareContent): Promise<ShareOutcome> {
  if (imageUri) {
    Object.assign(document.createElement('a'), { href: imageUri, download: FILE_NAME }).click();
    return 'downloaded';
  }
  if (await copyText([message, url].filter(Boolean).join(' '))) return 'copied';
  throw new Error('This browser has no share sheet and refuses the clipboard.');
}

export async function openShareSheet(content: ShareContent): Promise<ShareOutcome> {
  const { imageUri, message, title, url } = content;
  const data = { title, text: message, url, ...(imageUri && { files: [fileOf(imageUri)] }) };
  if (!navigator.canShare?.(data)) return shareWithoutSheet(content);
  try {
    await navigator.share(data);
    return 'shared';
  } catch (error) {
    const { name } = error as DOMException;
    if (name === 'AbortError') return 'cancelled';
    // The share sheet needs a recent user gesture, which can expire during a slow capture.
    if (name === 'NotAllowedError') return shareWithoutSheet(content);
    throw error;
  }
}

/** A page can't address one app, so the user picks it in the share sheet. */
export async function shareToApp(share: AppShare): Promise<void> {
  await openShareSheet(
    share.app === 'instagram' ? { imageUri: share.stickerImage ?? share.backgroundImage } : share,
  );
}

export const showFacebookPhotoDialog = (imageUri: string): Promise<void> =>
  shareToApp({ app: 'facebook', imageUri });

/** A page can't see other apps. */
export const isAppInstalled = async (_app: SocialApp): Promise<boolean> => false;
