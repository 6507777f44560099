import type { RefObject } from 'react';

export interface LumetraModalRef {
  show: () => void;
  /**
   * Resolves when the modal has gone, for what must not open above it, or when it is shown again. Most callers need not
   * wait.
   */
  hide: () => PromiseLike<void>;
}

type HandleHolder = RefObject<{ hide: () => unknown; isOpen?: boolean } | null>;

/** The registry of all mounted modals, visible or hidden. */
export class LumetraModalService {
  private static incrementalId = 0;
  static modals: { id: number; ref?: HandleHolder | null }[] = [];

  /** Returns the modal's id. Ids are never reused. */
  static attachModal(ref?: HandleHolder | null): number {
    const id = this.incrementalId++;
    this.modals.push({ id, ref });
    return id;
  }

  static detachModal(id: number): void {
    this.modals = this.modals.filter((modal) => modal.id !== id);
  }

  static hideAllModals(): void {
    this.modals.forEach(({ ref }) => ref?.current?.hide());
  }

  static isModalOpen(): boolean {
    return this.modals.some(({ ref }) => ref?.current?.isOpen);
  }
}
