import type { ToastMessage } from './toastMessages';

export interface Toaster {
  show(message: ToastMessage): void;
}

/** Hands messages to the toaster one at a time, in their order. What comes before there is a toaster waits for it. */
export class ToastQueue {
  private readonly waiting: ToastMessage[] = [];
  private toaster: Toaster | null = null;
  private isShowing = false;

  readonly add = (message: ToastMessage): void => {
    this.waiting.push(message);
    if (!this.isShowing) this.showNext();
  };

  /** To be called when the toaster has put a message away. */
  readonly showNext = (): void => {
    const next = this.toaster ? this.waiting.shift() : undefined;
    this.isShowing = next !== undefined;
    if (next) this.toaster?.show(next);
  };

  readonly attach = (toaster: Toaster | null): void => {
    this.toaster = toaster;
    this.showNext();
  };
}
