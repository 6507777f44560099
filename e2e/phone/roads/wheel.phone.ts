import { expect, test } from '@jest/globals';
import { act, fireEvent, within } from '@testing-library/react-native/pure';
import { ScrollView } from 'react-native';

import { control, performAction, press, signUp, startApp, wait } from '../support';

test('the goal wheel follows a slow drag and a screen reader', async () => {
  const ann = await signUp();
  await ann.addHabits('Read');
  await startApp({ as: ann });
  const row = await control('button', /Read/);
  // The editor suspends while its code loads, which needs an awaited `act`.
  await act(async () => performAction(row, 'EDIT'));
  await press('button', /Goal/);
  await press('switch', /Set specific goal/);
  const wheel = await control('spinbutton', /^Goal$/);

  // A drag without speed sends no momentum events.
  const list = within(wheel).UNSAFE_getByType(ScrollView);
  fireEvent(list, 'scrollBeginDrag');
  fireEvent.scroll(list, { nativeEvent: { contentOffset: { y: 9.2 * list.props.snapToInterval } } });
  fireEvent(list, 'scrollEndDrag');
  await wait(500);
  expect(wheel.props['aria-valuetext']).toBe('10');

  performAction(wheel, 'increment');
  await wait(500);
  expect(wheel.props['aria-valuetext']).toBe('11');
});
