/**
 * The type behind every service token. Each area adds its own tokens, beside the types of its services:
 *
 * @example
 * declare module '@orlenta/lumetra' {
 *   interface Services {
 *     IMotivationService: IMotivationService;
 *   }
 * }
 */
// eslint-disable-next-line @typescript-eslint/no-empty-object-type -- filled by the areas
export interface Services {}

export type ServiceToken = keyof Services;
