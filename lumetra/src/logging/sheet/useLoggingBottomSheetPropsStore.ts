import { create } from 'zustand';

import type { LoggingBottomSheetProps } from './types';

interface PropsStore extends LoggingBottomSheetProps {
  set(props: LoggingBottomSheetProps): void;
  reset(): void;
}

/** The host's props, for the screens inside the sheet's navigator. */
export const useLoggingBottomSheetPropsStore = create<PropsStore>((setState) => {
  const actions: PropsStore = {
    set: (props) => setState({ ...props, ...actions }, true),
    reset: () => setState(actions, true),
  };
  return actions;
});
