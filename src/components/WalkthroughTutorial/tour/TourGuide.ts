import { sleep } from '@orlenta/lumetra';
import type { ReactElement } from 'react';

import { type ScreenName, Screens } from '#/constants/AppConstantsIndex';
import { getCurrentRouteName } from '#/navigation/NavigationFunctions';

import type { Highlight, WalkthroughEngine, WalkthroughStep } from '../WalkthroughEngine';
import { WalkthroughTutorialStepId as StepId } from '../WalkthroughTutorialStepId';

const POLL_MS = 50;
/** The longest time for which the app is blocked without a step to press. */
export const LOAD_TIMEOUT_MS = 10_000;

/** Thrown by any wait when the tour can't continue. */
export class TourEnded extends Error {}

interface StepOptions extends Pick<WalkthroughStep, 'clickThroughHighlight' | 'useTransparentOverlay'> {
  /** For a step that ends otherwise than by calling `done`. */
  isDone?: () => boolean;
  timeoutMs?: number;
  /** The app stays dimmed until the next step. */
  staysDimmed?: boolean;
}

/** The asynchronous operations of `runTour`. Each wait ends the tour as soon as the user is on another screen. */
export class TourGuide {
  /** The screen that the user must be on. Undefined during a navigation. */
  private screen?: ScreenName = Screens.TODAY;

  constructor(
    private readonly engine: WalkthroughEngine,
    private readonly signal: AbortSignal,
  ) {}

  get isRunning(): boolean {
    return !this.signal.aborted && this.engine.state.getState().isStarted;
  }

  /** Resolves to false on a timeout. */
  async waitFor(condition: () => unknown, timeoutMs: number): Promise<boolean> {
    for (let waitedMs = 0; this.isRunning; waitedMs += POLL_MS) {
      if (condition()) return true;
      if (this.screen && getCurrentRouteName() !== this.screen) break;
      if (waitedMs >= timeoutMs) return false;
      await sleep(POLL_MS);
    }
    throw new TourEnded();
  }

  async pause(milliseconds: number): Promise<void> {
    await this.waitFor(() => false, milliseconds);
  }

  /** Waits for the condition, and ends the tour on a timeout. */
  async require(condition: () => unknown): Promise<void> {
    if (!(await this.waitFor(condition, LOAD_TIMEOUT_MS))) throw new TourEnded();
  }

  async arriveAt(screen: ScreenName): Promise<void> {
    this.screen = undefined;
    await this.require(() => getCurrentRouteName() === screen);
    this.screen = screen;
  }

  highlightOf(stepId: StepId): Highlight | undefined {
    return this.engine.getStepHighlightContext(stepId);
  }

  idle({ isDimmed = false } = {}): void {
    this.engine.nextTutorialStep({ stepId: isDimmed ? StepId.IDLE_STEP : StepId.IDLE_STEP_WITHOUT_OVERLAY });
  }

  /** Shows a step until it calls `done`, then goes idle. The step renders again when its element moves. */
  async show(
    stepId: StepId,
    draw: (done: () => void, highlight: Highlight) => ReactElement,
    { isDone, staysDimmed, timeoutMs = Infinity, ...flags }: StepOptions = {},
  ): Promise<void> {
    let hasCalledDone = false;
    let shown: Highlight | undefined;
    const follow = () => {
      const highlight = this.highlightOf(stepId) ?? {};
      if (shown && shown.clipPath === highlight.clipPath) return;
      shown = highlight;
      const { layout, clipPath } = highlight;
      const StepComponent = draw(() => void (hasCalledDone = true), highlight);
      this.engine.nextTutorialStep({ stepId, layout, clipPath, StepComponent, ...flags });
    };
    await this.waitFor(() => hasCalledDone || isDone?.() || follow(), timeoutMs);
    this.idle({ isDimmed: staysDimmed });
  }
}
