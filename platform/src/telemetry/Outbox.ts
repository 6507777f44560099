import type { TextStore } from '../storage';

export interface OutboxEntry {
  kind: 'event' | 'crashReport';
  /** ISO 8601; an entry that could not be sent for a day is dropped. */
  date: string;
  content: object;
}

export interface OutboxOptions {
  store: TextStore;
  /** Sends a batch and resolves to whether it was delivered. */
  send: (entries: OutboxEntry[]) => Promise<boolean>;
}

const STORAGE_KEY = 'telemetry_outbox';
const MAX_ENTRIES = 400;
/** The back end refuses a batch of more than 1 MB, and a crash report can have 20 kB. */
const MAX_BATCH_ENTRIES = 40;
const BATCH_DELAY_MS = 2_000;
const RETRY_DELAY_MS = 60_000;
const MAX_AGE_MS = 24 * 60 * 60 * 1000;

/** A background queue of reports for the back end. It sends them in batches and persists them across restarts. */
export class Outbox {
  private entries: OutboxEntry[];
  private timer: ReturnType<typeof setTimeout> | undefined;
  private isSending = false;
  private isStorePending = false;

  constructor(private readonly options: OutboxOptions) {
    this.entries = this.readStored();
    if (this.entries.length > 0) this.sendAfter(BATCH_DELAY_MS);
  }

  add(kind: OutboxEntry['kind'], content: object): void {
    this.entries.push({ kind, date: new Date().toISOString(), content });
    this.entries = this.entries.slice(-MAX_ENTRIES);
    this.scheduleSave();
    this.sendAfter(BATCH_DELAY_MS);
  }

  /** One event arrives once for each of its channels; they share one write. */
  private scheduleSave(): void {
    if (this.isStorePending) return;
    this.isStorePending = true;
    void Promise.resolve().then(() => {
      this.isStorePending = false;
      this.store();
    });
  }

  private sendAfter(delay: number): void {
    if (this.isSending) return;
    this.timer ??= setTimeout(() => void this.sendNow(), delay);
  }

  private async sendNow(): Promise<void> {
    this.timer = undefined;
    const oldest = Date.now() - MAX_AGE_MS;
    this.entries = this.entries.filter(({ date }) => Date.parse(date) >= oldest);
    const batch = this.entries.slice(0, MAX_BATCH_ENTRIES);
    this.isSending = true;
    const arrived = batch.length > 0 && (await this.options.send(batch).catch(() => false));
    this.isSending = false;
    if (arrived) this.entries = this.entries.filter((entry) => !batch.includes(entry));
    this.store();
    if (this.entries.length > 0) this.sendAfter(arrived ? BATCH_DELAY_MS : RETRY_DELAY_MS);
  }

  private readStored(): OutboxEntry[] {
    try {
      const stored: unknown = JSON.parse(this.options.store.getItem(STORAGE_KEY) ?? '[]');
      return Array.isArray(stored) ? stored : [];
    } catch {
      return [];
    }
  }

  private store(): void {
    try {
      if (this.entries.length === 0) this.options.store.removeItem(STORAGE_KEY);
      else this.options.store.setItem(STORAGE_KEY, JSON.stringify(this.entries));
    } catch {
      // Entries that can't be persisted are still sent in this run.
    }
  }
}
