import {
  BaseNavigationContainer,
  createNavigationContainerRef,
  createNavigatorFactory,
  type NavigationState,
  type ParamListBase,
  StackRouter,
  TabRouter,
  useNavigationBuilder,
} from '@react-navigation/native';
import { act, type ComponentType, type ReactNode } from 'react';
import { describe, expect, it } from 'vitest';

import type { ScreenName } from '#/constants/AppConstantsIndex';
import { render } from '#/testing/renderHook';

import { closeAction, navigateActions } from './navigateActions';
import { LOGGING_STEPS } from './RouteParams';

const Leaf = () => null;

/** A navigator of the real library that renders nothing. Like the real tabs, it mounts a tab at its first visit. */
function navigator(router: typeof StackRouter, routes: Record<string, ComponentType>): ComponentType {
  const { Navigator, Screen } = createNavigatorFactory(function Plain(props: { children: ReactNode }) {
    const { state, descriptors, NavigationContent } = useNavigationBuilder(router, props);
    const visited = state.routes.filter(
      ({ key }) =>
        (state.history as { key: string }[] | undefined)?.some((entry) => entry.key === key) ?? true,
    );
    return (
      <NavigationContent>
        {visited.map(({ key }) => (
          <div key={key}>{descriptors[key]!.render()}</div>
        ))}
      </NavigationContent>
    );
  })();
  return () => (
    <Navigator>
      {Object.entries(routes).map(([name, component]) => (
        <Screen key={name} name={name} component={component} />
      ))}
    </Navigator>
  );
}

const stack = (routes: Record<string, ComponentType>) => navigator(StackRouter, routes);

function appTree(isIos: boolean) {
  const INTERNAL_TAB = navigator(TabRouter as unknown as typeof StackRouter, {
    TODAY: Leaf,
    CALENDAR: Leaf,
    DISCOVER_SHARED_ELEMENTS_SCREEN: isIos ? stack({ DISCOVER: Leaf }) : Leaf,
  });
  const home = { INTERNAL_TAB, ARTICLE_DETAIL: Leaf };
  const ACTIVE_STACK = stack({
    ...(isIos ? { SHARED_ELEMENT_STACK: stack(home) } : home),
    SETTINGS: Leaf,
    LANGUAGE: Leaf,
    ROUTINE_SCREEN: Leaf,
    LOGGING_STACK: stack(Object.fromEntries(LOGGING_STEPS.map((step) => [step, Leaf]))),
  });
  return stack({ ACTIVE_STACK, DEVELOPER_MENU: Leaf });
}

/** The screens that are open, from the bottom up. */
function openScreens({ type, routes, index }: NavigationState): string[] {
  return (type === 'tab' ? [routes[index]!] : routes).flatMap(({ name, state }) =>
    state ? openScreens(state as NavigationState) : name.replace('_SHARED_ELEMENTS_SCREEN', ''),
  );
}

describe.each([
  ['Android', false],
  ['iOS', true],
])('on the %s tree', (_system, isIos) => {
  async function start() {
    const ref = createNavigationContainerRef<ParamListBase>();
    const Root = appTree(isIos);
    await render(
      <BaseNavigationContainer ref={ref}>
        <Root />
      </BaseNavigationContainer>,
    );
    const go = (name: ScreenName, params?: object) =>
      act(async () =>
        navigateActions(ref.getRootState()!, name, params, isIos).forEach((action) => ref.dispatch(action)),
      );
    const close = (key: string) =>
      act(async () => {
        const action = closeAction(ref.getRootState()!, key);
        if (action) ref.dispatch(action);
      });
    return { ref, go, close };
  }

  it.each<[ScreenName[], string[]]>([
    [['DISCOVER', 'ARTICLE_DETAIL', 'ROUTINE_SCREEN', 'TODAY'], ['TODAY']],
    [
      ['SETTINGS', 'LANGUAGE', 'SETTINGS'],
      ['TODAY', 'SETTINGS'],
    ],
    [
      ['TODAY_MOOD_SCREEN', 'NOTE_PREVIEW_SCREEN'],
      ['TODAY', 'TODAY_MOOD_SCREEN', 'NOTE_PREVIEW_SCREEN'],
    ],
    [
      ['TODAY_MOOD_SCREEN', 'NOTE_PREVIEW_SCREEN', 'TODAY_MOOD_SCREEN'],
      ['TODAY', 'TODAY_MOOD_SCREEN'],
    ],
    [['TODAY_MOOD_SCREEN', 'NOTE_PREVIEW_SCREEN', 'CALENDAR'], ['CALENDAR']],
    [['SETTINGS', 'DEVELOPER_MENU', 'DISCOVER'], ['DISCOVER']],
    [
      ['SETTINGS', 'ONBOARDING'],
      ['TODAY', 'SETTINGS'],
    ],
  ])('%j leaves %j open', async (steps, open) => {
    const { ref, go } = await start();
    for (const step of steps) await go(step);
    expect(openScreens(ref.getRootState()!)).toEqual(open);
  });

  it.each<[ScreenName, ScreenName, string[]]>([
    ['LANGUAGE', 'LANGUAGE', ['TODAY']],
    ['LANGUAGE', 'SETTINGS', ['TODAY', 'SETTINGS']],
    ['ARTICLE_DETAIL', 'SETTINGS', ['TODAY', 'SETTINGS']],
    ['TODAY_MOOD_SCREEN', 'SETTINGS', ['TODAY', 'SETTINGS']],
    ['TODAY', 'SETTINGS', ['TODAY', 'SETTINGS']],
  ])('a finished %s leaves, and nothing else, while %s is in front', async (finished, front, open) => {
    const { ref, go, close } = await start();
    await go(finished);
    const { key } = ref.getCurrentRoute()!;
    if (front !== finished) await go(front);
    await close(key);
    await close(key);
    expect(openScreens(ref.getRootState()!)).toEqual(open);
  });

  it('closes a nested stack with all its steps from beneath another screen', async () => {
    const { ref, go, close } = await start();
    await go('TODAY_MOOD_SCREEN');
    await go('NOTE_PREVIEW_SCREEN');
    const active = ref.getRootState()!.routes[0]!.state as NavigationState;
    await go('SETTINGS');
    await close(active.routes.at(-1)!.state!.key!);
    expect(openScreens(ref.getRootState()!)).toEqual(['TODAY', 'SETTINGS']);
  });

  it.each<ScreenName>(['DISCOVER', 'SETTINGS', 'ADD_HABIT'])(
    '%s gets its parameters, and keeps them until new ones come',
    async (name) => {
      const { ref, go } = await start();
      await go(name, { id: 1 });
      await go('LANGUAGE');
      await go(name);
      expect(ref.getCurrentRoute()?.params).toEqual({ id: 1 });
      await go(name, { other: 2 });
      expect(ref.getCurrentRoute()?.params).toEqual({ other: 2 });
    },
  );
});
