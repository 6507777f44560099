import type { ToastMessage } from './toastMessages';

export interface Toaster {
  show(message: ToastMessage): void;
}

/** Passes messages to the toaster one at a time, in order. Messages are queued until a toaster is attached. */
export class ToastQueue {
  private readonly waiting: ToastMessage[] = [];
  private toaster: Toaster | null = null;
  private isShowing = false;

  readonly add = (message: ToastMessage): void => {
    this.waiting.push(message);
    if (!this.isShowing) this.showNext();
  };

  /** Call it when the toaster has finished hiding a message. */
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
