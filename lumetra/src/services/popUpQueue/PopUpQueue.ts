import { resolveService } from '../../container/LumetraDependencyContainer';

/** A pop-up flow that interrupts the user. */
export interface PopUpQueueItem {
  /** The highest comes first. An item without a priority comes last. */
  priority?: number | null;
  /** Starts the flow and resolves to true, or shows nothing and resolves to false. */
  show(): Promise<boolean>;
  /** The listener is called once, when a flow that has started is over. */
  setFlowCompleteListener(listener: () => void): void;
  removeFlowCompleteListener(): void;
}

/** Token "IPopUpQueue": shows one pop-up at a time. */
export interface IPopUpQueue {
  pushItem(item: PopUpQueueItem): void;
  pushItems(items: PopUpQueueItem[]): void;
  /** Removes all items. A visible pop-up stays open. */
  clearQueue(): void;
}

const priorityOf = (item: PopUpQueueItem) => item.priority ?? Number.MIN_SAFE_INTEGER;

export class PopUpQueue implements IPopUpQueue {
  private readonly crashlytics = resolveService('ICrashlyticsService');
  private waiting: PopUpQueueItem[] = [];
  private currentItem?: PopUpQueueItem;

  pushItem(item: PopUpQueueItem): void {
    this.pushItems([item]);
  }

  pushItems(items: PopUpQueueItem[]): void {
    // The sort is stable, so items of equal priority keep their order.
    this.waiting = [...this.waiting, ...items].sort((a, b) => priorityOf(b) - priorityOf(a));
    if (!this.currentItem) void this.processQueue();
  }

  clearQueue(): void {
    this.waiting = [];
    this.currentItem = undefined;
  }

  private async processQueue(): Promise<void> {
    const item = this.waiting.shift();
    this.currentItem = item;
    if (!item || (await this.hasStarted(item))) return;
    item.removeFlowCompleteListener();
    // After a `clearQueue` in the meantime, another item may be showing.
    if (this.currentItem === item) void this.processQueue();
  }

  private async hasStarted(item: PopUpQueueItem): Promise<boolean> {
    try {
      item.setFlowCompleteListener(this.flowCompleteListener);
      return await item.show();
    } catch (failure) {
      this.crashlytics.recordError(failure, 'PopUpQueue.processQueue');
      return false;
    }
  }

  private readonly flowCompleteListener = (): void => {
    if (!this.currentItem) {
      this.crashlytics.recordError(new Error('currentItem is empty!'), 'PopUpQueue.flowCompleteListener');
      return;
    }
    this.currentItem.removeFlowCompleteListener();
    void this.processQueue();
  };
}

declare module '../../container/Services' {
  interface Services {
    IPopUpQueue: IPopUpQueue;
  }
}
