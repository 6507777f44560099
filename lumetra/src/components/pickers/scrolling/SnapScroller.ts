import { clamp } from '../../../utilities/clamp';

/** The position counts as at rest after this long without a scroll event. */
const REST_DELAY_MS = 120;
const MAX_ANIMATED_STEPS = 5;

export interface SnapScrollerHost {
  count: number;
  /** Scroll distance from one entry to the next. */
  stride: number;
  scrollTo(offset: number, animated: boolean): void;
  /** The entry in the middle, while the list moves. */
  onPass(index: number): void;
  /** Called with the selected entry, once for each drag or step. */
  onRest(index: number, hasChanged: boolean): void;
}

/**
 * Snaps a scroll view to whole entries and distinguishes user scrolling from programmatic scrolling. The end of a
 * scroll is detected by a timer, because browsers send no momentum events and phones none after a slow drag.
 */
export class SnapScroller {
  private host!: SnapScrollerHost;
  private offset?: number;
  private isHeld = false;
  private isUserScroll = false;
  private restTimer?: ReturnType<typeof setTimeout>;

  /** @param index The entry that was last reported or requested. The view may still be scrolling to it. */
  constructor(private index: number) {}

  /** Whether the user's scrolling has not come to rest yet. */
  get isTurning(): boolean {
    return this.isUserScroll;
  }

  setHost(host: SnapScrollerHost): void {
    this.host = host;
  }

  /** Moves to an entry without reporting it. */
  jumpTo(index: number, animated = false): void {
    this.stop();
    this.index = index;
    this.host.scrollTo(index * this.host.stride, animated);
    if (!animated) this.pass(index * this.host.stride);
  }

  /** Follows a value that was set from outside. An echo of the last report does not interrupt the user. */
  follow(index: number): void {
    if (index !== this.index) this.jumpTo(index);
  }

  /** A scroll view loses its offset when its content is laid out or shrinks. */
  restore(): void {
    if (!this.isUserScroll) this.jumpTo(this.clamp(this.index));
  }

  /** Moves by whole entries and reports at once. */
  step(steps: number): void {
    const index = this.clamp((this.isUserScroll ? this.indexInMiddle() : this.index) + steps);
    if (index === this.index) return;
    this.jumpTo(index, Math.abs(steps) <= MAX_ANIMATED_STEPS);
    this.host.onRest(index, true);
  }

  /** A finger or a mouse button is down: the list is not at rest, even when it stands still. */
  hold(): void {
    this.isHeld = true;
  }

  release(): void {
    this.isHeld = false;
    this.waitForRest();
  }

  /** The scroll events that follow are the user's. */
  beginUserScroll(): void {
    this.isUserScroll = true;
    this.waitForRest();
  }

  /** Scrolls for input that the scroll view does not handle itself. */
  dragBy(distance: number): void {
    const { count, stride } = this.host;
    const offset = clamp(this.currentOffset() + distance, 0, (count - 1) * stride);
    this.beginUserScroll();
    this.host.scrollTo(offset, false);
    this.pass(offset);
  }

  onScroll(offset: number): void {
    this.pass(offset);
    this.waitForRest();
  }

  /** Ends the user's scrolling on the entry in the middle and reports it. Returns the chosen entry. */
  settle(): number {
    if (this.isUserScroll) {
      const index = this.indexInMiddle();
      const hasChanged = index !== this.index;
      this.jumpTo(index, true);
      this.host.onRest(index, hasChanged);
    }
    return this.index;
  }

  stop(): void {
    clearTimeout(this.restTimer);
    this.isUserScroll = false;
  }

  private pass(offset: number): void {
    this.offset = offset;
    this.host.onPass(this.indexInMiddle());
  }

  private waitForRest(): void {
    clearTimeout(this.restTimer);
    if (this.isHeld) return;
    this.restTimer = setTimeout(() => (this.isUserScroll ? this.settle() : this.align()), REST_DELAY_MS);
  }

  /** A browser can send a last step of an animation after the jump that has ended it. */
  private align(): void {
    const target = this.index * this.host.stride;
    if (Math.abs(this.currentOffset() - target) >= 1) this.host.scrollTo(target, false);
  }

  private currentOffset(): number {
    return this.offset ?? this.index * this.host.stride;
  }

  private indexInMiddle(): number {
    return this.clamp(Math.round(this.currentOffset() / this.host.stride));
  }

  private clamp(index: number): number {
    return Math.max(Math.min(index, this.host.count - 1), 0);
  }
}
