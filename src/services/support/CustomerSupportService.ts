import { getStoredDeviceId } from '@orlenta/lumetra';
import { openLink } from '@orlenta/platform';

import { DotEnv } from '#/config/DotEnv';

import { resolveService } from '../serviceLocator';

/** Token "ICustomerSupportService". */
export class CustomerSupportService {
  private readonly identityApi = resolveService('IdentityApiService');

  /** Opens a new mail that already names the account and the device. Resolves to false when no app can open it. */
  async openSupportMail(): Promise<boolean> {
    const deviceId = await this.getDeviceId();
    const userId = this.getUserId();
    const subject = userId ? `Orlenta Support: ${userId}` : 'Orlenta Support';
    const body = [
      userId && `userID: ${userId}`,
      deviceId && `deviceID: ${deviceId}`,
      '(Please write your message below.)',
    ]
      .filter(Boolean)
      .join('\n');
    const query = `subject=${encodeURIComponent(subject)}&body=${encodeURIComponent(body)}`;
    return openLink(`mailto:${DotEnv.SUPPORT_MAIL}?${query}`).then(
      () => true,
      () => false,
    );
  }

  async getDeviceId(): Promise<string | null> {
    return (await getStoredDeviceId()) || null;
  }

  getUserId(): string | null {
    return this.identityApi.getCredentials()?.userId || null;
  }
}
