/** Token "IApiSettings": the hosts and the client id of the package's REST clients. */
export interface ApiSettings {
  identityApiHost: string;
  insightApiHost: string;
  /** The build setting VELORA_PERIOD_API_HOST. Only a host of the logging sheet needs it. */
  periodApiHost?: string;
  clientId: string;
  /** For signing in with Google on a phone. */
  googleWebClientId?: string;
  googleIosClientId?: string;
}

declare module '../../container/Services' {
  interface Services {
    IApiSettings: ApiSettings;
  }
}
