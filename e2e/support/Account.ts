import type { AuthTokenReply, Habit, SilentRegistration } from '@orlenta/contract';

import { everyDay } from './everyDay';

/** The keychain key of the app's credentials. */
const KEYCHAIN_SERVICE = 'QelCredentials';

/** The fields of a habit that a test sets; the others default to a daily habit. */
export type HabitInput =
  string | (Partial<Omit<Habit, 'subhabits'>> & { title: string; subhabits?: string[] });

function habitFrom(sketch: HabitInput): Habit {
  if (typeof sketch === 'string') return everyDay(sketch);
  const subhabits = sketch.subhabits?.map((title) => ({
    id: null,
    habitId: null,
    title,
    isCompleted: false,
  }));
  return { ...everyDay(sketch.title), ...sketch, subhabits: subhabits ?? null };
}

/** An account on the back end, set up through the real API. Phone tests use it too: import no browser here. */
export class Account {
  constructor(
    protected readonly serverUrl: string,
    private readonly tokens: AuthTokenReply,
  ) {}

  /** A new anonymous account that has completed onboarding, unless `isOnboarded` is false. */
  static async signUp<Kind extends Account>(
    this: new (serverUrl: string, tokens: AuthTokenReply) => Kind,
    serverUrl: string,
    { timeZone = 'Europe/Berlin', isOnboarded = true } = {},
  ): Promise<Kind> {
    const registration = await request<SilentRegistration>(`${serverUrl}/api/v1/user/register/silent`, {
      body: { language: 'en', timezone: timeZone },
    });
    const tokens = await request<AuthTokenReply>(`${serverUrl}/auth/token`, {
      body: {
        ...registration,
        grant_type: 'silent_code',
        client_id: 'orlenta-app',
        timezone: timeZone,
        ui_locales: 'en',
      },
    });
    const account = new this(serverUrl, tokens);
    if (isOnboarded) await account.post('/api/v1/user/onboard', { nickname: 'Ann' });
    return account;
  }

  get<Answer>(path: string): Promise<Answer> {
    return request(this.serverUrl + path, { token: this.tokens.access_token });
  }

  post<Answer>(path: string, body: unknown): Promise<Answer> {
    return request(this.serverUrl + path, { token: this.tokens.access_token, body });
  }

  /** Gives the account an e-mail address that nobody else has, and a password. */
  async register(password = 'the password') {
    const email = `ann.${this.tokens.UserId.slice(0, 8)}@example.com`;
    await this.post('/api/v1/user/register/match', { email, name: 'Ann', surname: 'Berg', password });
    return { email, password };
  }

  addHabits(...habits: HabitInput[]): Promise<Habit[]> {
    return this.post('/api/v1/habit', habits.map(habitFrom));
  }

  /** The keychain entry of a device on which this account is signed in. */
  get keychainEntry() {
    const credentials = {
      accessToken: this.tokens.access_token,
      refreshToken: this.tokens.refresh_token,
      expireDateIso: this.tokens.expires_date,
      userId: this.tokens.UserId,
    };
    return { service: KEYCHAIN_SERVICE, account: '', password: JSON.stringify(credentials) };
  }
}

async function request<Answer>(
  url: string,
  { token, body }: { token?: string; body?: unknown },
): Promise<Answer> {
  const answer = await fetch(url, {
    method: body === undefined ? 'GET' : 'POST',
    headers: {
      ...(token && { Authorization: `Bearer ${token}` }),
      ...(body !== undefined && { 'Content-Type': 'application/json' }),
    },
    body: JSON.stringify(body),
  });
  const text = await answer.text();
  if (!answer.ok) throw new Error(`${url} answered ${answer.status}: ${text}`);
  return (text ? JSON.parse(text) : undefined) as Answer;
}
