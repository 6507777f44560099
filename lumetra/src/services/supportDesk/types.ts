export interface ZendeskClientInfo {
  zendeskUser: { name?: string; surname?: string; email?: string };
  clientId?: string;
  deviceId?: string;
  userId?: string;
}

/** Token "IZendeskPayloadGetter". An app that wants the support desk binds one. */
export interface IZendeskPayloadGetter {
  getZendeskCredentials(): { zendeskAppId: string; zendeskClientId: string; zendeskUrl: string };
  getClientInfo(): Promise<ZendeskClientInfo>;
  getZendeskLanguage(): string;
  getClientSpesificTags?(): string[];
}

declare module '../../container/Services' {
  interface Services {
    IZendeskPayloadGetter: IZendeskPayloadGetter;
  }
}
