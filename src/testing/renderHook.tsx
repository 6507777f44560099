import { act, type ReactElement } from 'react';
import { create, type ReactTestRenderer } from 'react-test-renderer';

Object.assign(globalThis, { IS_REACT_ACT_ENVIRONMENT: true, IS_REACT_NATIVE_TEST_ENVIRONMENT: true });

export async function render(element: ReactElement): Promise<ReactTestRenderer> {
  let renderer!: ReactTestRenderer;
  await act(async () => void (renderer = create(element)));
  return renderer;
}

/** Runs a hook in a component of its own. `result.current` is what its last render returned. */
export async function renderHook<Props, Result>(useHook: (props: Props) => Result, initialProps: Props) {
  const result = {} as { current: Result };
  function Host({ props }: { props: Props }) {
    Object.assign(result, { current: useHook(props) });
    return null;
  }
  const renderer = await render(<Host props={initialProps} />);
  return {
    result,
    rerender: (props: Props) => act(async () => renderer.update(<Host props={props} />)),
    unmount: () => act(async () => renderer.unmount()),
  };
}
