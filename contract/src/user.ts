/** Who is signed in, as the accounts API knows it. */
export interface UserInfo {
  id: string;
  /** False for the anonymous account that a first start makes. */
  isRegistered: boolean;
  country: string | null;
  name: string | null;
  surname: string | null;
  email: string | null;
  imageUrl: string | null;
  /** The tag of the language that the user has last chosen, or began in. */
  language: string;
}

/** The user's profile. Fields that the back end does not know are stored and returned unchanged. */
export interface UserProfile {
  nickname?: string | null;
  gender?: number | null;
  ageGroup?: number | null;
  [answer: string]: unknown;
}

export interface UserSummary extends UserProfile {
  onboardingCompleted: boolean;
}

export interface UserDetail extends UserSummary {
  committedDayCount: number;
  committedHabitCount: number;
  currentStreak: number;
  bestStreak: number;
}

/** "habit" clears habits and their history, "all" reflections and personal data too. */
export type ResetDataType = 'habit' | 'all';

export interface AuthTokenReply {
  access_token: string;
  refresh_token: string;
  /** When the access token expires, in ISO 8601. */
  expires_date: string;
  UserId: string;
  /** "1" when this sign-in made the account. */
  is_register: '0' | '1';
  /** The caller's anonymous account, when this or an earlier sign-in has merged it into the user's own. */
  guest_id?: string;
}

/**
 * What happens to the habits and notes of a guest who gets an account. They go into it, or are deleted, only with a word:
 * - "take": they go into the account. So they do without a word.
 * - "leave": they are deleted.
 * - "ask": if there are any, the request is refused with `GUEST_HAS_DATA`, and the person is asked for the word.
 * - "new": "take" when the account is a new one, otherwise "ask". The app says so on a device that has had no member.
 */
export type GuestData = 'take' | 'leave' | 'ask' | 'new';

export interface SilentRegistration {
  code: string;
  state: string;
}
