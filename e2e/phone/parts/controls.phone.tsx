import 'reflect-metadata';

import { expect, jest, test } from '@jest/globals';
import {
  LumetraFlatListSwiper,
  LumetraModal,
  type LumetraModalRef,
  LumetraPortalHost,
  LumetraPortalHostNames,
} from '@orlenta/lumetra';
import { render, screen } from '@testing-library/react-native/pure';
import { createRef, type ReactNode } from 'react';
import { Text } from 'react-native';
import type { ReactTestInstance } from 'react-test-renderer';

import { ServiceBootstrapper } from '#/services/ServiceBootstrapper';
import { RootProvider } from '#/startup/RootProvider';

import { wait } from '../support';

ServiceBootstrapper.getInstance().setupServices();

const show = (content: ReactNode) =>
  render(
    <RootProvider>
      <LumetraPortalHost name={LumetraPortalHostNames.ModalHost}>{content}</LumetraPortalHost>
    </RootProvider>,
  );

/** Stricter than the queries, which also honour `accessibilityViewIsModal`; Android does not. */
const isHidden = (view: ReactTestInstance | null): boolean =>
  view !== null && (view.props['aria-hidden'] === true || isHidden(view.parent));

const readableTexts = () =>
  screen
    .getAllByText(/./, { includeHiddenElements: true })
    .filter((text) => !isHidden(text))
    .map(({ props }) => props.children);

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
