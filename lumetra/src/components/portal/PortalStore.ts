import type { ReactNode } from 'react';

export interface PortalEntry {
  readonly id: string;
  readonly content: ReactNode;
  readonly isModal?: boolean;
}

const NOTHING: readonly PortalEntry[] = [];

/** The content of each host. Content sent before its host has mounted is kept until then. */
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

  /** New content is appended, so that it renders on top; updated content keeps its position. */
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
