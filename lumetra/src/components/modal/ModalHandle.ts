import type { LumetraModalRef } from './LumetraModalService';

/** Opens and closes one modal, and tells when it has gone. */
export class ModalHandle implements LumetraModalRef {
  isOpen = false;
  private isMounted = false;
  private waiting: (() => void)[] = [];

  constructor(private readonly setIsVisible: (isVisible: boolean) => void) {}

  readonly show = (): void => {
    this.change(true);
    this.endWaiting();
  };

  readonly hide = (): PromiseLike<void> => {
    this.change(false);
    return this.isMounted ? new Promise((resolve) => this.waiting.push(resolve)) : Promise.resolve();
  };

  /** Call it when the content mounts, and the function that it returns when the content unmounts. */
  onMount(): () => void {
    this.isMounted = true;
    return () => {
      this.isMounted = false;
      this.endWaiting();
    };
  }

  private endWaiting(): void {
    this.waiting.splice(0).forEach((resolve) => resolve());
  }

  private change(isOpen: boolean): void {
    this.isOpen = isOpen;
    this.setIsVisible(isOpen);
  }
}
