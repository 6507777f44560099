import type { AuthTokenReply, Habit, SilentRegistration } from '@orlenta/contract';
import type { Page } from '@playwright/test';
import { build } from 'esbuild';

import { everyDay } from './everyDay';

/** Where the app keeps who is signed in. */
const KEYCHAIN_SERVICE = 'QelCredentials';

/** The app's own keychain, as a script for a page: only the browser of that page can read what it writes. */
const keychainScript = build({
  stdin: {
    contents: `export { writeKeychainEntry } from './platform/src/keychain'`,
    resolveDir: process.cwd(),
  },
  resolveExtensions: ['.web.ts', '.ts', '.js'],
  bundle: true,
  format: 'iife',
  globalName: 'keychain',
  write: false,
}).then(({ outputFiles }) => outputFiles[0]!.text);

/** What a test says about a habit; the rest is a plain habit for every day. */
export type HabitSketch =
  string | (Partial<Omit<Habit, 'subhabits'>> & { title: string; subhabits?: string[] });

function habitFrom(sketch: HabitSketch): Habit {
  if (typeof sketch === 'string') return everyDay(sketch);
  const subhabits = sketch.subhabits?.map((title) => ({
    id: null,
    habitId: null,
    title,
    isCompleted: false,
  }));
  return { ...everyDay(sketch.title), ...sketch, subhabits: subhabits ?? null };
}

/**
 * Somebody who uses Orlenta, with an account of their own.
 *
 * @example
 * const ann = await Person.signUp(server.url);
 * await ann.addHabits('Read', { title: 'Swim', startTimeSeconds: 8 * 3600, subhabits: ['Pack the bag'] });
 * await ann.openApp(page);
 */
export class Person {
  private constructor(
    private readonly serverUrl: string,
    private readonly tokens: AuthTokenReply,
  ) {}

  /** A new anonymous account that has left the questions of the first start behind, unless `isOnboarded` is false. */
  static async signUp(
    serverUrl: string,
    { timeZone = 'Europe/Berlin', isOnboarded = true } = {},
  ): Promise<Person> {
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
    const person = new Person(serverUrl, tokens);
    if (isOnboarded) await person.post('/api/v1/user/onboard', { nickname: 'Ann' });
    return person;
  }

  get<Answer>(path: string): Promise<Answer> {
    return request(this.serverUrl + path, { token: this.tokens.access_token });
  }

  post<Answer>(path: string, body: unknown): Promise<Answer> {
    return request(this.serverUrl + path, { token: this.tokens.access_token, body });
  }

  addHabits(...habits: HabitSketch[]): Promise<Habit[]> {
    return this.post('/api/v1/habit', habits.map(habitFrom));
  }

  /** Signs in on the device of the page, without opening the app. */
  async signIn(page: Page): Promise<void> {
    // Any address of the server will do, as long as the app does not start there.
    await page.goto(`${this.serverUrl}/health`);
    const credentials = {
      accessToken: this.tokens.access_token,
      refreshToken: this.tokens.refresh_token,
      expireDateIso: this.tokens.expires_date,
      userId: this.tokens.UserId,
    };
    const entry = { service: KEYCHAIN_SERVICE, account: '', password: JSON.stringify(credentials) };
    await page.evaluate(`${await keychainScript}; keychain.writeKeychainEntry(${JSON.stringify(entry)})`);
  }

  async openApp(page: Page, path = '/'): Promise<void> {
    await this.signIn(page);
    await page.goto(this.serverUrl + path);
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
