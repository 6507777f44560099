import {
  getCountryCode,
  getTimeZone,
  readableVersion,
  systemName,
  systemVersion,
  zendesk,
} from '@orlenta/platform';

import { resolveService } from '../../container/LumetraDependencyContainer';
import type { ZendeskClientInfo } from './types';

interface ScreenOptions {
  onDismiss?: () => void;
  extraTags?: string[];
}

/** Opens the help centre and the ticket form for the current user. Needs an "IZendeskPayloadGetter". */
export class ZendeskService {
  private static isInitialized = false;

  private readonly payloadGetter = resolveService('IZendeskPayloadGetter');
  private readonly deviceTags = [
    systemName === 'ios' ? 'appstore' : 'playstore',
    `v${readableVersion}`,
    `${systemName}-${systemVersion}`,
    getCountryCode(),
    getTimeZone(),
  ];

  constructor() {
    if (ZendeskService.isInitialized) return;
    ZendeskService.isInitialized = true;
    const { zendeskUrl, zendeskAppId, zendeskClientId } = this.payloadGetter.getZendeskCredentials();
    zendesk.initialize({ zendeskUrl, appId: zendeskAppId, clientId: zendeskClientId });
  }

  async showHelpCenter({ onDismiss = () => {}, extraTags }: ScreenOptions = {}): Promise<void> {
    const tags = await this.identifyAndTag(extraTags);
    zendesk.showHelpCenter({ tags, language: this.payloadGetter.getZendeskLanguage() }, onDismiss);
  }

  async showNewTicket({ onDismiss = () => {}, extraTags }: ScreenOptions = {}): Promise<void> {
    zendesk.showNewTicket({ tags: await this.identifyAndTag(extraTags) }, onDismiss);
  }

  getBaseTags({ clientId, deviceId, userId }: Partial<ZendeskClientInfo> = {}): string[] {
    const ids = [clientId, deviceId && `device_Id:${deviceId}`, userId && `user_Id:${userId}`];
    return [
      ...this.deviceTags,
      ...(this.payloadGetter.getClientSpesificTags?.() ?? []),
      ...ids.flatMap((id) => id || []),
    ];
  }

  ensureIdentification({ zendeskUser: { name, surname, email } }: ZendeskClientInfo): void {
    zendesk.identifyAnonymous(`${name?.trim() ?? ''} ${surname?.trim() ?? ''}`, email?.trim());
  }

  private async identifyAndTag(extraTags: string[] = []): Promise<string[]> {
    const client = await this.payloadGetter.getClientInfo();
    this.ensureIdentification(client);
    return [...this.getBaseTags(client), ...extraTags];
  }
}
