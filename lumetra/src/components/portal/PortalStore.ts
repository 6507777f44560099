import type { ReactNode } from 'react';

export interface PortalEntry {
  readonly id: string;
  readonly content: ReactNode;
  readonly isModal?: boolean;
}

const NOTHING: readonly PortalEntry[] = [];

/** What stands in each host. Content sent before its host is mounted waits for it. */
export class PortalStore {
  private readonly entries = new Map<string, readonly PortalEntry[]>();
  private readonly listeners = new Set<() => void>();

  readonly subscribe = (listener: () => void): (() => void) => {
    this.listeners.add(listener);
    return () => this.listeners.delete(listener);
  };

  entriesOf(hostName: string): readonly PortalEntry[] {
    return this.entries.get(hostName) ?? NOTHING;
  }

  /** New content comes last, so that it covers what was there; changed content keeps its place. */
  put(hostName: string, entry: PortalEntry): void {
    const present = this.entriesOf(hostName);
    const isKnown = present.some(({ id }) => id === entry.id);
    this.replace(
      hostName,
      isKnown ? present.map((other) => (other.id === entry.id ? entry : other)) : [...present, entry],
    );
  }

  remove(hostName: string, id: string): void {
    this.replace(
      hostName,
      this.entriesOf(hostName).filter((entry) => entry.id !== id),
    );
  }

  private replace(hostName: string, entries: readonly PortalEntry[]): void {
    this.entries.set(hostName, entries);
    this.listeners.forEach((listener) => listener());
  }
}
