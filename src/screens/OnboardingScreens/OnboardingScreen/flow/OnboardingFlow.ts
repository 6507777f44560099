import { LumetraPubSub, sleep, watchSignedInUser } from '@orlenta/lumetra';

import { CAN_RATE } from '#/components/RateUsModal/rateUs';
import type { OnboardingConfig } from '#/config/AppConfigIndex';
import { IS_ANDROID13_OR_HIGHER, IS_IOS, type ScreenName, Screens } from '#/constants/AppConstantsIndex';
import { ONBOARDING_TABS_DISPLAY_CONFIG, type OnboardingTabId } from '#/constants/onboarding';
import {
  OnboardingPageFocusedPubSubData,
  OnboardingPagerDirectionChangedPubSubData,
  OnboardingTabWillBlurPubSubData,
} from '#/messages';
import { NotificationPermissionStatus } from '#/services/notifications/INotificationPermissionController';
import type { OnboardingState, TabAnswer } from '#/services/onboarding/OnboardingState';
import { signedInUserId } from '#/services/onboarding/pendingFirstHabit';
import {
  type OnboardingProgress,
  readProgress,
  removeProgress,
  writeProgress,
} from '#/services/onboarding/savedProgress';
import { resolveAllServices, resolveService } from '#/services/serviceLocator';
import { useAppStore } from '#/stores';
import { createStore } from '#/stores/createStore';

import { calculateOnboardingInitialState, calculateOnboardingInitialTabInfo } from './initialState';
import { OnboardingCompletion } from './OnboardingCompletion';

/** Presses are ignored for this long after a page change; they were aimed at the previous page. */
const PAGE_CHANGE_GUARD_MS = 300;
const DEFERRED_ANSWER_DELAY_MS = 100;

const CAN_ASK_FOR_NOTIFICATIONS = IS_IOS || IS_ANDROID13_OR_HIGHER;

interface OnboardingFlowProps {
  config: OnboardingConfig;
  openScreen: (name: ScreenName) => void;
  /** Back from the first page. */
  leave: () => void;
  showErrorMessage: (message: string) => void;
}

/** Controls the onboarding pager. Each request moves one page, and only the current page can make one. */
export class OnboardingFlow {
  readonly view;

  private readonly storage = resolveService('IDeviceStorage');
  private readonly validators = resolveAllServices('IOnboardingTabDataValidator');
  private readonly loggers = resolveAllServices('IOnboardingTabLogger');
  private readonly completion: OnboardingCompletion;
  private readonly tabIds: readonly OnboardingTabId[];
  /** Saved with the progress, so that neither screen opens again after a restart. */
  private readonly openedScreens: Pick<
    OnboardingProgress,
    'hasNavigatedCreatePlan' | 'hasNavigatedRateUsScreen'
  >;
  /** Always current. The copy in `view` gets a deferred answer later. */
  private answers: OnboardingState;
  private readonly newAnswers: Partial<OnboardingState> = {};
  private isOpen = false;
  private readonly isSameUser = watchSignedInUser();
  private guardTimer?: ReturnType<typeof setTimeout>;

  constructor(private readonly props: OnboardingFlowProps) {
    const progress = readProgress(this.storage);
    this.completion = new OnboardingCompletion(props.showErrorMessage);
    this.tabIds = props.config.tabs.map(({ id }) => id);
    this.openedScreens = {
      hasNavigatedCreatePlan: progress?.hasNavigatedCreatePlan ?? false,
      hasNavigatedRateUsScreen: progress?.hasNavigatedRateUsScreen ?? false,
    };
    this.answers = calculateOnboardingInitialState();
    this.view = createStore({
      tabIndex: calculateOnboardingInitialTabInfo(props.config).tabIndex,
      onboardingState: this.answers,
      /** The page that moves out of view. */
      leavingIndex: undefined as number | undefined,
      direction: 'forward' as 'forward' | 'backward',
      /** True from the blur message until the page change has finished. */
      isMoving: true,
      isCompleting: false,
      /** The completion has failed on the current page, and can be tried again. */
      hasCompletionFailed: false,
    });
  }

  /** Starts the flow on the current page. The returned function stops it and removes the saved progress. */
  readonly open = (): (() => void) => {
    this.isOpen = true;
    useAppStore.setState({
      ...(!this.openedScreens.hasNavigatedCreatePlan && { shouldShowCreatePlanScreen: true }),
      ...(CAN_RATE && !this.openedScreens.hasNavigatedRateUsScreen && { shouldShowRateUsScreen: true }),
    });
    this.publishPageFocused();
    this.show(this.view.getState().tabIndex);
    void this.checkNotificationPermission();
    return this.close;
  };

  /** Pages wait for this message before they start their animations. */
  readonly publishPageFocused = (): void => LumetraPubSub.publish(new OnboardingPageFocusedPubSubData());

  readonly getOnboardingState = (): OnboardingState => this.answers;

  /** Stores the answer at once; `deferred` only delays the render. */
  readonly answer = <Id extends OnboardingTabId>(
    tabId: Id,
    answer: TabAnswer<Id>,
    deferred = false,
  ): void => {
    this.answers = { ...this.answers, [tabId]: answer };
    Object.assign(this.newAnswers, { [tabId]: answer });
    const render = () =>
      this.view.setState(({ onboardingState }) => ({
        onboardingState: { ...onboardingState, [tabId]: this.answers[tabId] },
      }));
    if (deferred) setTimeout(render, DEFERRED_ANSWER_DELAY_MS);
    else render();
  };

  /** A page without a validator is always valid. */
  isTabDataValid(tabId: OnboardingTabId, answer: TabAnswer): boolean {
    return this.validators.find(({ id }) => id === tabId)?.validate(answer, this.answers) ?? true;
  }

  /** On the last page, this finishes the onboarding. */
  readonly next = async (from: OnboardingTabId): Promise<void> => {
    if (this.isBusy || from !== this.tabId) return;
    const answers = this.getOnboardingState();
    this.loggers.find(({ id }) => id === from)?.log(answers[from], answers);

    const nextIndex = this.view.getState().tabIndex + 1;
    const nextId = this.tabIds[nextIndex];
    if (!nextId) return this.complete();
    await this.onBeforeChangeTab('forward', nextId);
    if (!this.isActive) return;
    // Open these first, so that the page knows at its first render that it is covered.
    this.openHandOffScreens(nextId);
    this.show(nextIndex);
  };

  /** On the first page, this leaves the onboarding. */
  readonly back = async (): Promise<void> => {
    if (this.isBusy) return;
    const previousIndex = this.view.getState().tabIndex - 1;
    await this.onBeforeChangeTab('backward', this.tabIds[previousIndex] ?? null);
    if (!this.isActive) return;
    if (previousIndex >= 0) return this.show(previousIndex);
    this.close();
    this.props.leave();
  };

  private get tabId(): OnboardingTabId {
    return this.tabIds[this.view.getState().tabIndex]!;
  }

  /**
   * A page that goes on by itself must not save these answers for a user who has signed in on a screen above it. When
   * the session has ended, the user can still go back to the welcome screen.
   */
  private get isActive(): boolean {
    return this.isOpen && (this.isSameUser() || !signedInUserId());
  }

  private get isBusy(): boolean {
    const { isMoving, isCompleting } = this.view.getState();
    return !this.isActive || isMoving || isCompleting;
  }

  /** Publishes the direction and blur messages, and waits for the page's exit animation. */
  private onBeforeChangeTab(direction: 'forward' | 'backward', incomingTabId: OnboardingTabId | null) {
    this.view.setState({ isMoving: true, direction });
    LumetraPubSub.publishSync(new OnboardingPagerDirectionChangedPubSubData({ direction, incomingTabId }));
    LumetraPubSub.publish(new OnboardingTabWillBlurPubSubData(this.tabId));
    return sleep(ONBOARDING_TABS_DISPLAY_CONFIG[this.tabId].blurTimeout ?? 0);
  }

  private show(tabIndex: number): void {
    this.view.setState((view) => ({
      tabIndex,
      leavingIndex: view.tabIndex,
      isMoving: true,
      hasCompletionFailed: false,
    }));
    clearTimeout(this.guardTimer);
    this.guardTimer = setTimeout(
      () => this.view.setState({ leavingIndex: undefined, isMoving: false }),
      PAGE_CHANGE_GUARD_MS,
    );
    const progress = { tabId: this.tabId, tabState: this.getOnboardingState(), ...this.openedScreens };
    writeProgress(this.storage, progress, this.newAnswers);
  }

  private openHandOffScreens(tabId: OnboardingTabId): void {
    const { config, openScreen } = this.props;
    const pending = useAppStore.getState();
    if (tabId === config.allowNotificationsFlowTabId && pending.shouldShowOnboardingNotificationScreen) {
      openScreen(Screens.ONBOARDING_NOTIFICATION_PERMISSION);
    }
    if (tabId === config.rateUsFlowTabId && pending.shouldShowRateUsScreen) {
      this.openedScreens.hasNavigatedRateUsScreen = true;
      openScreen(Screens.ONBOARDING_RATE_US_SCREEN);
    }
    if (tabId === config.createPlanTabId && pending.shouldShowCreatePlanScreen) {
      this.openedScreens.hasNavigatedCreatePlan = true;
      openScreen(Screens.ONBOARDING_CREATE_PLAN);
    }
  }

  private async checkNotificationPermission(): Promise<void> {
    const { allowNotificationsFlowTabId } = this.props.config;
    const isConfigured = this.tabIds.some((id) => id === allowNotificationsFlowTabId);
    if (!CAN_ASK_FOR_NOTIFICATIONS || !isConfigured || this.view.getState().tabIndex > 0) return;
    const permissions = resolveService('INotificationPermissionController');
    const status = await permissions.getPermissionStatus();
    if (!this.isOpen) return;
    useAppStore.setState({
      shouldShowOnboardingNotificationScreen: status === NotificationPermissionStatus.NOT_DETERMINED,
    });
  }

  private async complete(): Promise<void> {
    this.view.setState({ isCompleting: true });
    useAppStore.setState({ hasOnboardedCurrentSession: true, screenAfterSignIn: undefined });
    // The app switches to the signed-in stack by itself, but not while the notification screen is pending.
    const isCompleted = await this.completion.run(this.getOnboardingState());
    if (isCompleted) this.cancelNotificationScreen();
    this.view.setState({ isCompleting: false, hasCompletionFailed: !isCompleted });
  }

  private readonly close = (): void => {
    this.isOpen = false;
    clearTimeout(this.guardTimer);
    removeProgress(this.storage);
    this.cancelNotificationScreen();
  };

  private cancelNotificationScreen(): void {
    useAppStore.setState({ shouldShowOnboardingNotificationScreen: false });
  }
}
