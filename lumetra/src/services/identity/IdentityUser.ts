/** The account as the identity service knows it. */
export type IdentityUser = {
  id: string;
  /** False for the anonymous account that a new user starts with. */
  isRegistered: boolean;
  country?: string | null;
  name?: string | null;
  surname?: string | null;
  email?: string | null;
  imageUrl?: string | null;
};
