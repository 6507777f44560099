export type * from './IdentityUser';
