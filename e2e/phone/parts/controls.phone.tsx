import 'reflect-metadata';

import { beforeAll, expect, jest, test } from '@jest/globals';
import {
  LumetraButton,
  LumetraFlatListSwiper,
  LumetraModal,
  type LumetraModalRef,
  LumetraPortalHost,
  LumetraPortalHostNames,
  LumetraPubSub,
  LumetraSwiper,
  LumetraText,
  useLumetraToaster,
} from '@orlenta/lumetra';
import { act, fireEvent, render, screen } from '@testing-library/react-native/pure';
import { createRef, type ReactNode } from 'react';
import { AccessibilityInfo, Platform, StyleSheet, Text } from 'react-native';
import { makeMutable } from 'react-native-reanimated';
import type { ReactTestInstance } from 'react-test-renderer';

import { TodayListItemRightActionContainer } from '#/components/TodayListItem/SwipeActions';
import { SwipeRow } from '#/components/TodayListItem/SwipeRow';
import { useWalkthroughTutorial, WalkthroughTutorialStepId } from '#/components/WalkthroughTutorial';
import { ServiceBootstrapper } from '#/services/ServiceBootstrapper';
import { OnboardingPageFocusedPubSubData } from '#/messages';
import { IsCurrentPage, PageTitle } from '#/screens/OnboardingScreens/components/PageTitle';
import { resolveService } from '#/services/serviceLocator';
import { RootProvider } from '#/startup/RootProvider';

import { control, press, see, seeNo, wait } from '../support';

ServiceBootstrapper.getInstance().setupServices();
beforeAll(() => resolveService('ILocalizationService').init());

const show = (content: ReactNode) =>
  render(
    <RootProvider>
      <LumetraPortalHost name={LumetraPortalHostNames.ModalHost}>{content}</LumetraPortalHost>
    </RootProvider>,
  );

/** Stricter than the queries, which also honour `accessibilityViewIsModal`; Android does not. */
const isHidden = (view: ReactTestInstance | null): boolean =>
  view !== null && (view.props['aria-hidden'] === true || isHidden(view.parent));

const announce = jest.spyOn(AccessibilityInfo, 'announceForAccessibilityWithOptions');
const announcements = () => announce.mock.calls.map(([text]) => text);

const readableTexts = () =>
  screen
    .getAllByText(/./, { includeHiddenElements: true })
    .filter((text) => !isHidden(text))
    .map(({ props }) => props.children);

test('bold text names its font alone: Android has no bold variant of a single face', () => {
  show(<LumetraText variant="headline1">Streaks</LumetraText>);
  const { fontFamily, fontWeight } = StyleSheet.flatten(screen.getByText(/Streaks/).props.style);
  expect({ fontFamily, fontWeight }).toEqual({ fontFamily: 'Inter-Bold', fontWeight: undefined });
});

test('the second tap of a double tap presses nothing that has come under the finger', async () => {
  const sheet = createRef<LumetraModalRef>();
  show(<LumetraModal ref={sheet} />);
  const app = screen.UNSAFE_root.find(
    ({ type, props }) => typeof type === 'string' && props.onStartShouldSetResponderCapture,
  );
  const isIgnored = (x: number, y: number) =>
    app.props.onStartShouldSetResponderCapture({ nativeEvent: { pageX: x, pageY: y } });

  for (const change of ['show', 'hide'] as const) {
    expect(isIgnored(100, 300)).toBe(false);
    act(() => void sheet.current![change]());
    expect(isIgnored(110, 310)).toBe(true);
    expect(isIgnored(300, 300)).toBe(false);
    await wait(500);
  }
});

test('a screen reader reaches only the modal on top', async () => {
  const [sheet, dialog] = [createRef<LumetraModalRef>(), createRef<LumetraModalRef>()];
  show(
    <>
      <Text>screen</Text>
      <LumetraModal ref={dialog}>
        <Text>dialog</Text>
      </LumetraModal>
      <LumetraModal ref={sheet} position="bottom">
        <Text>sheet</Text>
      </LumetraModal>
    </>,
  );
  for (const [modal, change, readable] of [
    [sheet, 'show', 'sheet'],
    [dialog, 'show', 'dialog'],
    [dialog, 'hide', 'sheet'],
    [sheet, 'hide', 'screen'],
  ] as const) {
    modal.current![change]();
    await wait(600);
    expect(readableTexts()).toEqual([readable]);
  }
});

test('a double tap on a button that closes its modal counts once', async () => {
  const sheet = createRef<LumetraModalRef>();
  const save = jest.fn(() => sheet.current!.hide());
  show(
    <LumetraModal ref={sheet} position="bottom">
      <LumetraButton title="Save" onPress={save} />
    </LumetraModal>,
  );
  sheet.current!.show();
  await wait(600);

  const button = screen.getByRole('button');
  fireEvent.press(button);
  await wait(50);
  fireEvent.press(button);
  expect(save).toHaveBeenCalledTimes(1);
});

test('a toast is announced on iOS, and left to its live region on Android', async () => {
  announce.mockClear();
  function Screen() {
    const { showErrorMessage } = useLumetraToaster();
    return <LumetraButton title="Save" onPress={() => showErrorMessage('Not saved')} />;
  }
  show(<Screen />);
  await press('button', 'Save');
  await see('Not saved');
  expect(announcements()).toEqual(Platform.OS === 'ios' ? ['Not saved'] : []);
});

test('a swipe turns the page, and a screen reader reaches only that page', async () => {
  const onIndexChanged = jest.fn();
  show(
    <LumetraFlatListSwiper
      data={['first', 'second', 'third']}
      renderItem={({ item }) => <Text>{item}</Text>}
      onIndexChanged={onIndexChanged}
    />,
  );
  expect(readableTexts()).toEqual(['first']);

  const { handlers } = screen.UNSAFE_root.find(({ props }) => props.gesture).props.gesture;
  handlers.onStart({ translationX: 0 });
  handlers.onUpdate({ translationX: -300 });
  await wait(100);
  handlers.onEnd({ velocityX: 0 });
  await wait(600);

  expect(onIndexChanged.mock.calls).toEqual([[1]]);
  expect(readableTexts()).toEqual(['second']);
});

test.each([
  ['with dots', {}],
  ['without dots', { disablePagination: true }],
  ['without dots, round and round', { disablePagination: true, loop: true }],
])('a carousel %s turns without a swipe, and tells the page', async (_, props) => {
  show(
    <LumetraSwiper data={['first', 'second']} renderItem={({ item }) => <Text>{item}</Text>} {...props} />,
  );
  announce.mockClear();
  await control('img', 'Page 1 of 2');
  await control('button', 'Previous page', { disabled: !('loop' in props) });
  await press('button', 'Next page');
  await control('img', 'Page 2 of 2');
  expect(readableTexts()).toEqual(['second']);
  expect(announcements()).toEqual(Platform.OS === 'ios' ? ['Page 2 of 2'] : []);
  await press('button', 'Previous page');
  await control('img', 'Page 1 of 2');
});

test.each([
  [0, 'of the page that leaves', false],
  [1, 'of a new onboarding page', true],
])('a screen reader moves %i times to the title %s', (times, _, isCurrent) => {
  const move = jest.spyOn(AccessibilityInfo, 'sendAccessibilityEvent').mockReset();
  render(
    <IsCurrentPage value={isCurrent}>
      <PageTitle>
        <Text>How old are you?</Text>
      </PageTitle>
    </IsCurrentPage>,
  );
  LumetraPubSub.publishSync(new OnboardingPageFocusedPubSubData());
  expect(move).toHaveBeenCalledTimes(times);
});

test('a screen shows a tour step of its own, without the first-run tour', async () => {
  function Screen() {
    const { startTutorial, finishTutorial } = useWalkthroughTutorial();
    const StepComponent = (
      <Text role="button" onPress={() => finishTutorial()}>
        Got it
      </Text>
    );
    const stepId = WalkthroughTutorialStepId.THANKS;
    return (
      <Text role="button" onPress={() => startTutorial({ stepId, StepComponent })}>
        Explain
      </Text>
    );
  }
  show(<Screen />);
  await press('button', 'Explain');
  await press('button', 'Got it');
  await seeNo('Got it');
  await see('Explain');
});

test('a row that opens again while it is closing closes the other row', async () => {
  const open: Record<string, () => void> = {};
  const row = (name: string) => (
    <SwipeRow isEnabled trailing={{ width: 100, render: () => <Text>{`Panel ${name}`}</Text> }}>
      {(handle) => void (open[name] = handle.open)}
    </SwipeRow>
  );
  show(
    <>
      {row('a')}
      {row('b')}
    </>,
  );
  for (const [name, pauseMs] of [
    ['a', 1000],
    ['b', 50],
    ['a', 2000],
  ] as const) {
    open[name]!();
    await wait(pauseMs);
  }
  expect(screen.getAllByText(/Panel/).map(({ props }) => props.children)).toEqual(['Panel a']);
});

test('the trailing panel reports its tilt, which an overshoot does not increase', async () => {
  const progress = makeMutable(0);
  const onProgressChange = jest.fn();
  show(
    <TodayListItemRightActionContainer
      swipeProgress={progress}
      onEditPress={() => {}}
      onDeletePress={() => {}}
      onProgressChange={onProgressChange}
    />,
  );
  for (const [value, tilt] of [
    [0.5, -1],
    [1.4, -2],
  ] as const) {
    progress.set(value);
    await wait(100);
    expect(onProgressChange).toHaveBeenLastCalledWith(tilt);
  }
});
