interface EntryState {
  /** How many of the app's history entries precede this one. */
  position?: number;
  /** The first entry duplicates the second, so that a back press on the first screen stays inside the page. */
  isFloor?: boolean;
}

interface BackPressListener {
  /** Whether any back handler is registered. */
  isListening: () => boolean;
  /** Returns whether the press was handled. */
  onBackPress: () => boolean;
  /** Whether a layer covers the app, and no press may change what lies beneath. */
  isBlocked: () => boolean;
  /** The forward button is about to open the next screen. */
  onForwardPress: () => void;
}

const HISTORY_STEP_TIMEOUT_MS = 1000;

/**
 * Lets handlers intercept the browser's back button. A browser reports a back press only after it has navigated. So
 * this goes forward again, hidden from the navigator, and then calls the handlers. When none handles the press, it goes
 * back again and lets the navigator receive the event. An open sheet therefore needs no history entry, which would have
 * to be removed when the sheet closes in another way.
 */
export function watchBackPresses(browser: Window, listener: BackPressListener) {
  const { history } = browser;
  const go = history.go.bind(history);
  const pushState = history.pushState.bind(history);
  const replaceState = history.replaceState.bind(history);
  const here = () => (history.state as EntryState | null)?.position ?? 0;

  /** Where the page was loaded. After a reload, the entries before it are those of the page before. */
  let firstPosition = here();
  const firstAddress = browser.location.href;
  /** The app's history position and address. The browser's differ while a press is being intercepted. */
  let position = firstPosition;
  let address = firstAddress;
  let press: { steps: number; phase: 'returning' | 'passing' } | undefined;
  /** Pending history steps that the navigator started. Each ends with an event, unless there was no entry to go to. */
  const ownSteps: ReturnType<typeof setTimeout>[] = [];

  history.pushState = (state: EntryState | null, title, url) => {
    const next = here() + 1;
    pushState({ ...state, position: next }, title, url);
    position = next;
    address = browser.location.href;
    press = undefined;
  };
  history.replaceState = (state: EntryState | null, title, url) => {
    replaceState({ ...state, position: here() }, title, url);
    address = browser.location.href;
  };
  history.go = (steps) => {
    const step = setTimeout(() => ownSteps.splice(ownSteps.indexOf(step), 1), HISTORY_STEP_TIMEOUT_MS);
    ownSteps.push(step);
    go(steps);
  };
  history.back = () => history.go(-1);
  history.forward = () => history.go(1);

  const examine = (event: PopStateEvent) => {
    if (press?.phase === 'returning') {
      event.stopImmediatePropagation();
      if (here() !== position) return go(position - here());
      // A forward press comes here only while a layer covers the app, and is ignored.
      if (press.steps > 0 || listener.onBackPress()) {
        press = undefined;
      } else if (press) {
        press.phase = 'passing';
        go(press.steps);
      }
      return;
    }

    const steps = here() - position;
    const isOwnStep = ownSteps.length > 0;
    clearTimeout(ownSteps.shift());
    const isPress = steps !== 0 && !isOwnStep && !press;
    if (isPress && (steps < 0 ? listener.isListening() : listener.isBlocked())) {
      event.stopImmediatePropagation();
      press = { steps, phase: 'returning' };
      return go(-steps);
    }
    if (isPress && steps > 0) listener.onForwardPress();

    press = undefined;
    position = here();
    const { href } = browser.location;
    // The steps of a flow share an address, and a reload has opened only the first.
    const isLostStep = position === firstPosition - 1 && href === firstAddress;
    if (isLostStep) firstPosition = position;
    const isSameScreen = isLostStep || (position < firstPosition && href === address);
    if (!isSameScreen) address = href;
    if (steps < 0 && (isSameScreen || (history.state as EntryState).isFloor)) {
      event.stopImmediatePropagation();
      press = { steps: -1, phase: 'passing' };
      go(-1);
    }
  };
  browser.addEventListener('popstate', examine, { capture: true });

  return {
    /** Without an earlier entry, a back press on the first screen would leave the page without calling the handlers. */
    layFloor() {
      if (here() > 0) return;
      const { state } = history;
      replaceState({ ...state, position: 0, isFloor: true }, '');
      history.pushState(state, '');
    },
  };
}
