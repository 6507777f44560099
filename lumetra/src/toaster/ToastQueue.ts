import type { ToastMessage } from './toastMessages';

export interface Toaster {
  show(message: ToastMessage): void;
  /** Ends the shown message early. */
  hide(): void;
}

/**
 * Passes messages to the toaster one at a time, in order, except that a form's new message replaces its earlier one.
 * Messages are queued until a toaster is attached.
 */
export class ToastQueue {
  private waiting: ToastMessage[] = [];
  private toaster: Toaster | null = null;
  private shown?: ToastMessage;

  readonly add = (message: ToastMessage): void => {
    const isReplacedBy = (other?: ToastMessage) => other?.form !== undefined && other.form === message.form;
    this.waiting = this.waiting.filter((other) => !isReplacedBy(other));
    if (isReplacedBy(this.shown)) this.waiting.unshift(message);
    else this.waiting.push(message);
    if (!this.shown || isReplacedBy(this.shown)) this.showNext();
  };

  /** Hides an error that is still shown when the user tries again or does something else. */
  readonly hideError = (): void => {
    if (this.shown?.type === 'error') this.toaster?.hide();
  };

  /** Call it when the toaster has finished hiding a message. */
  readonly showNext = (): void => {
    this.shown = this.toaster ? this.waiting.shift() : undefined;
    if (this.shown) this.toaster?.show(this.shown);
  };

  readonly attach = (toaster: Toaster | null): void => {
    this.toaster = toaster;
    this.showNext();
  };
}
