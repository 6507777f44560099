import { randomUUID } from 'node:crypto';
import { access, mkdir, readFile, rename, rm, writeFile } from 'node:fs/promises';
import { join } from 'node:path';

import type { RemoteConfigValues } from '@orlenta/contract';

import { LANGUAGES } from '../texts/texts';
import { unlessMissing } from './unlessMissing';

/** Sent unless the operator's file has the same key. The app itself expects stories in two languages only. */
const DEFAULTS: RemoteConfigValues = {
  insights_config: JSON.stringify({
    insightsConfigId: 'all-languages',
    isCloseButtonVisible: true,
    availableLanguages: LANGUAGES,
  }),
};

const EXAMPLE = {
  min_app_version: '1.0.0',
  habit_streaks_config: { habitStreaksConfigId: 'without-streaks', enabled: false },
  achievements_config: {
    achievementsConfigId: 'check-every-minute',
    enabled: true,
    badgeEarnedControlFrequency: 60_000,
  },
  localizations_config: { en: { welcomeScreen_title_text: 'Good to see you!' } },
};

const asFile = (content: object) => `${JSON.stringify(content, null, 2)}\n`;

function toValues(text: string): RemoteConfigValues {
  const documents: unknown = JSON.parse(text);
  if (typeof documents !== 'object' || documents === null || Array.isArray(documents)) {
    throw new Error('the file must hold one object, from key to document');
  }
  const values = Object.entries(documents).map(([key, value]) => [
    key,
    typeof value === 'string' ? value : JSON.stringify(value),
  ]);
  return { ...DEFAULTS, ...Object.fromEntries(values) };
}

/** A file that is only half written, for example on a full disk, would count as the operator's. */
async function writeWhole(file: string, text: string): Promise<void> {
  // Another process that shares the folder may write at the same time.
  const draft = `${file}.${randomUUID()}`;
  try {
    await writeFile(draft, text);
    await rename(draft, file);
  } finally {
    await rm(draft, { force: true });
  }
}

/** The app's remote configuration, read from a file that the operator may edit at any time. */
export class RemoteConfig {
  private readonly file: string;
  /** What a start uses while the operator's file cannot be read. */
  private readonly lastGoodFile: string;
  private lastText?: string;
  /** Logged once, and not for every app that asks. */
  private lastProblem = '';
  private lastGood?: RemoteConfigValues;

  constructor(private readonly folder: string) {
    this.file = join(folder, 'remote-config.json');
    this.lastGoodFile = join(folder, 'remote-config.last-good.json');
  }

  async read(): Promise<RemoteConfigValues> {
    try {
      const text = await readFile(this.file, 'utf8').catch(unlessMissing);
      // An editor that replaces the file leaves a moment without one, which says nothing about the last good one.
      if (text === undefined) return DEFAULTS;
      if (text !== this.lastText) {
        this.lastGood = toValues(text);
        this.lastText = text;
        await this.keep(text);
      }
      this.lastProblem = '';
    } catch (error) {
      const kept = this.lastGood ?? (await this.readKept());
      // Another request may have read a corrected file meanwhile.
      this.lastGood ??= kept;
      const { message } = error as Error;
      const used = this.lastGood ? 'the last good one stays' : 'the built-in one is used';
      if (message !== this.lastProblem) console.error(`${this.file} can't be read, ${used}: ${message}`);
      this.lastProblem = message;
    }
    return this.lastGood ?? DEFAULTS;
  }

  private keep(text: string): Promise<void> {
    return writeWhole(this.lastGoodFile, text).catch(({ message }: Error) =>
      console.error(`The remote configuration can't be kept for the next start: ${message}`),
    );
  }

  private readKept(): Promise<RemoteConfigValues | undefined> {
    return readFile(this.lastGoodFile, 'utf8')
      .then(toValues)
      .catch(() => undefined);
  }

  async createWhenMissing(documents: object = {}): Promise<void> {
    const isThere = await access(this.file).then(
      () => true,
      () => false,
    );
    if (isThere) return;
    await mkdir(this.folder, { recursive: true });
    await writeWhole(this.file, asFile(documents));
    await writeFile(join(this.folder, 'remote-config.example.json'), asFile(EXAMPLE));
  }
}
