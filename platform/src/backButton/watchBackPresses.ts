interface EntryState {
  /** How many entries of the app lie below this one. */
  position?: number;
  /** The lowest entry shows the same as the one above it: a press on the first screen has somewhere to land. */
  isFloor?: boolean;
}

interface BackPressListener {
  /** Whether anybody wants to be asked. */
  isListening: () => boolean;
  /** Returns whether the press is dealt with. */
  onBackPress: () => boolean;
}

const LONGEST_STEP = 1000;

/**
 * Makes the browser's back button ask before it goes back.
 *
 * A browser tells of a back press only once it has gone back. So this goes forward again, unheard by the
 * navigator, and asks while the page stands where the press found it. When nobody answers, it goes back for good
 * and lets the navigator hear it. The history holds no entry for an open sheet that would have to be taken out
 * when the sheet closes by other means.
 */
export function watchBackPresses(browser: Window, listener: BackPressListener) {
  const { history } = browser;
  const go = history.go.bind(history);
  const pushState = history.pushState.bind(history);
  const replaceState = history.replaceState.bind(history);
  const here = () => (history.state as EntryState | null)?.position ?? 0;

  /** Where the app believes itself to be; the browser is elsewhere while a press is examined. */
  let position = here();
  let press: { steps: number; phase: 'returning' | 'passing' } | undefined;
  /** Steps of the navigator itself, which are no presses. Each ends with an event, unless there was nowhere to go. */
  const ownSteps: ReturnType<typeof setTimeout>[] = [];

  history.pushState = (state: EntryState | null, title, url) => {
    const next = here() + 1;
    pushState({ ...state, position: next }, title, url);
    position = next;
    press = undefined;
  };
  history.replaceState = (state: EntryState | null, title, url) =>
    replaceState({ ...state, position: here() }, title, url);
  history.go = (steps) => {
    const step = setTimeout(() => ownSteps.splice(ownSteps.indexOf(step), 1), LONGEST_STEP);
    ownSteps.push(step);
    go(steps);
  };
  history.back = () => history.go(-1);
  history.forward = () => history.go(1);

  const examine = (event: PopStateEvent) => {
    if (press?.phase === 'returning') {
      event.stopImmediatePropagation();
      if (here() !== position) return go(position - here());
      if (listener.onBackPress()) {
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
    if (steps < 0 && !isOwnStep && !press && listener.isListening()) {
      event.stopImmediatePropagation();
      press = { steps, phase: 'returning' };
      return go(-steps);
    }

    press = undefined;
    position = here();
    if (steps < 0 && (history.state as EntryState).isFloor) {
      event.stopImmediatePropagation();
      go(-1);
    }
  };
  browser.addEventListener('popstate', examine, { capture: true });

  return {
    /** Without an entry below, the first screen's back press would leave the page and ask nobody. */
    layFloor() {
      if (here() > 0) return;
      const { state } = history;
      replaceState({ ...state, position: 0, isFloor: true }, '');
      history.pushState(state, '');
    },
  };
}
