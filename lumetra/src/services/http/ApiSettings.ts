/** Token "IApiSettings": where the package's REST clients find their servers, and how they name themselves. */
export interface ApiSettings {
  identityApiHost: string;
  insightApiHost: string;
  clientId: string;
}
