import { afterEach, describe, expect, it, vi } from 'vitest';

import { useAuthenticationStore, useUserStore } from '#/stores';

import { addressOfState } from './addressOfState';
import { actionOfState, stateOfPath } from './linking';

function signIn() {
  useAuthenticationStore.setState({ isAuthenticated: true });
  useUserStore.setState({ userSummary: { onboardingCompleted: true } });
}

afterEach(() => useAuthenticationStore.setState({ isAuthenticated: false }));

type State = NonNullable<ReturnType<typeof stateOfPath>>;

/** The routes of a state, outermost first; those of one navigator are joined by "+". */
const outline = (state?: State): string[] =>
  state
    ? [state.routes.map(({ name }) => name).join('+'), ...outline(state.routes.at(-1)?.state as State)]
    : [];
const linkedRoute = (state?: State): State['routes'][number] | undefined => {
  const route = state?.routes.at(-1);
  return route?.state ? linkedRoute(route.state as State) : route;
};

describe('an address', () => {
  it.each([
    ['settings', ['ACTIVE_STACK', 'INTERNAL_TAB+SETTINGS']],
    ['/Settings/', ['ACTIVE_STACK', 'INTERNAL_TAB+SETTINGS']],
    ['today', ['ACTIVE_STACK', 'INTERNAL_TAB', 'TODAY']],
    [
      'discover?articleIdToBeOpened=7',
      ['ACTIVE_STACK', 'INTERNAL_TAB', 'TODAY+DISCOVER_SHARED_ELEMENTS_SCREEN'],
    ],
    ['article_detail?id=7', ['ACTIVE_STACK', 'INTERNAL_TAB+ARTICLE_DETAIL']],
    ['', []],
    ['nowhere', []],
    ['developer_menu', []],
    ['active_stack?screen=DEVELOPER_MENU', []],
  ])('"%s" opens its screen over the tabs', (path, routes) => {
    signIn();
    expect(outline(stateOfPath(path))).toEqual(routes);
  });

  it('opens its screen over the welcome screen for somebody who is signed out', () => {
    expect(outline(stateOfPath('sign_in_external'))).toEqual([
      'ACTIVE_STACK',
      'ONBOARDING_WELCOME+SIGN_IN_EXTERNAL',
    ]);
  });

  it('hands texts to the screen, but nothing that would steer a navigator', () => {
    signIn();
    const path = 'logging_stack?screen=ADD_HABIT&state=x&params=y&initial=z&name=a&name=b';
    expect(linkedRoute(stateOfPath(path))?.params).toEqual({ screen: 'ADD_HABIT', name: ['a', 'b'] });
  });

  it("can't put a headline and a picture of its own above an article", () => {
    signIn();
    const path = 'article_detail?id=7&title=Call+this+number&image=https%3A%2F%2Fevil.example%2Fa.png';
    expect(linkedRoute(stateOfPath(path))?.params).toEqual({ id: '7' });
    const opened = { name: 'ARTICLE_DETAIL', params: { id: '7', title: 'Start small', image: 'a.jpg' } };
    expect(addressOfState({ routes: [opened] })).toBe('/article_detail?id=7');
  });

  it('keeps what is open below when it arrives in the running app', () => {
    signIn();
    expect(actionOfState(stateOfPath('settings')!)).toMatchObject({
      type: 'NAVIGATE',
      payload: { name: 'ACTIVE_STACK', params: { screen: 'SETTINGS', initial: false } },
    });
  });

  it.each(['/settings', '/today', '/discover?articleIdToBeOpened=7', '/quiz?id=a%26b'])(
    '%s is in the address bar again after it was opened',
    (address) => {
      signIn();
      expect(addressOfState(stateOfPath(address)!)).toBe(address);
    },
  );

  it('names the flow around a step, and leaves out what no address can carry', () => {
    const inFlow = {
      name: 'LOGGING_STACK',
      params: {
        screen: 'ADD_HABIT',
        params: { preset: {}, selectedDate: '2027-03-20' },
        deepLinkSource: 'deep_link',
      },
      state: { routes: [{ name: 'HABIT_SELECTION' }, { name: 'ADD_HABIT', params: { preset: {} } }] },
    };
    expect(addressOfState({ routes: [{ name: 'ACTIVE_STACK', state: { routes: [inFlow] } }] })).toBe(
      '/logging_stack?screen=ADD_HABIT&selectedDate=2027-03-20',
    );
  });

  it.each([
    ['LOGGING_STACK', '2027-03-20T10:00:00Z', '/logging_stack?screen=HABIT_SELECTION'],
    [
      'LOGGING_STACK',
      '2027-03-21T10:00:00Z',
      '/logging_stack?screen=HABIT_SELECTION&selectedDate=2027-03-21T10%3A00%3A00Z',
    ],
    ['CALENDAR', '2027-03-19T10:00:00Z', '/calendar?screen=HABIT_SELECTION'],
  ])('of %s on %s is %s, which may be loaded on another day', (name, selectedDate, address) => {
    vi.setSystemTime('2027-03-20T12:00:00Z');
    const params = { screen: 'HABIT_SELECTION', params: { selectedDate } };
    expect(addressOfState({ routes: [{ name, params }] })).toBe(address);
    vi.useRealTimers();
  });
});
