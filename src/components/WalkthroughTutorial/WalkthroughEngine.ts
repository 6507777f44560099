import { LumetraPubSub } from '@orlenta/lumetra';
import { createRef, type ReactElement, type RefObject } from 'react';
import type { View } from 'react-native';
import { createStore } from 'zustand';

import { WalkthroughTutorialFinishedPubSubData } from '#/messages';
import { resolveService } from '#/services/serviceLocator';
import type { Bounds } from '#/services/walkthrough/HighlightedElementClipPathConstructor';

import { WalkthroughTutorialStepId as StepId } from './WalkthroughTutorialStepId';

/** The element that a step points at. It has no layout and no path until it has been measured. */
export interface Highlight {
  layout?: Bounds;
  clipPath?: string;
  viewRef?: RefObject<View | null>;
  /** Does what a press on the element does. A result of false means that it failed. */
  press?: () => unknown;
}

export interface WalkthroughStep extends Pick<Highlight, 'layout' | 'clipPath'> {
  stepId: StepId;
  /** The overlay lets taps through to the app. */
  clickThroughHighlight?: boolean;
  useTransparentOverlay?: boolean;
  StepComponent?: ReactElement;
}

interface WalkthroughState {
  isStarted: boolean;
  isCompleted: boolean;
  step?: WalkthroughStep;
}

/** Holds the tour's current step and the elements that the screens offer to it. */
export class WalkthroughEngine {
  private readonly service = resolveService('IWalkthroughTutorialService');
  private readonly highlights = new Map<StepId, Highlight>();
  readonly rootViewRef = createRef<View>();
  readonly state = createStore<WalkthroughState>(() => ({
    isStarted: false,
    isCompleted: this.service.getIsTutorialCompleted(),
  }));

  readonly startTutorial = (step?: WalkthroughStep): void =>
    this.state.setState({ isStarted: true, ...(step && { step }) });

  /** A step without a drawing keeps the previous one, unless it is an idle step. */
  readonly nextTutorialStep = (next: WalkthroughStep): void => {
    const { stepId, StepComponent = this.state.getState().step?.StepComponent } = next;
    const isIdle = stepId === StepId.IDLE_STEP || stepId === StepId.IDLE_STEP_WITHOUT_OVERLAY;
    this.state.setState({ step: isIdle ? { stepId } : { ...next, StepComponent } });
  };

  readonly finishTutorial = (isFromInternetError = false): void => {
    LumetraPubSub.publishSync(new WalkthroughTutorialFinishedPubSubData());
    this.service.setTutorialCompleted(isFromInternetError);
    this.state.setState({ isStarted: false, isCompleted: true, step: undefined });
  };

  readonly addStepHighlightContext = ({ stepId, ...highlight }: Highlight & { stepId: StepId }): void =>
    void this.highlights.set(stepId, highlight);

  readonly removeStepHighlightContext = (stepId: StepId): void => void this.highlights.delete(stepId);

  readonly getStepHighlightContext = (stepId: StepId): Highlight | undefined => this.highlights.get(stepId);
}
