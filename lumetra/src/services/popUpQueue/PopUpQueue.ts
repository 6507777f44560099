import { resolveService } from '../../container/LumetraDependencyContainer';

/** Something that interrupts the user, with a flow of its own. */
export interface PopUpItem {
  /** The highest comes first. Without one an item waits for all others. */
  priority?: number | null;
  /** Starts the flow and answers true, or answers false and shows nothing. */
  show(): Promise<boolean>;
  /** The listener is called once, when a flow that has started is over. */
  setFlowCompleteListener(listener: () => void): void;
  removeFlowCompleteListener(): void;
}

/** Token "IPopUpQueue": one interruption at a time. */
export interface IPopUpQueue {
  pushItem(item: PopUpItem): void;
  pushItems(items: PopUpItem[]): void;
  /** Forgets all items. What is on the screen stays there. */
  clearQueue(): void;
}

const priorityOf = (item: PopUpItem) => item.priority ?? Number.MIN_SAFE_INTEGER;

export class PopUpQueue implements IPopUpQueue {
  private readonly crashlytics = resolveService('ICrashlyticsService');
  private waiting: PopUpItem[] = [];
  private currentItem?: PopUpItem;

  pushItem(item: PopUpItem): void {
    this.pushItems([item]);
  }

  pushItems(items: PopUpItem[]): void {
    // The sort keeps equal ones in the order in which they came.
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
    // After a clearing in between another item may be on the screen.
    if (this.currentItem === item) void this.processQueue();
  }

  private async hasStarted(item: PopUpItem): Promise<boolean> {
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
