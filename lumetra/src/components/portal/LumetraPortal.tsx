import { useContext, useId, useLayoutEffect, type ReactNode } from 'react';

import { PortalContext } from './LumetraPortalProvider';

export interface LumetraPortalProps {
  /** Name of the `LumetraPortalHost` in which the children draw. */
  hostName: string;
  /** The children cover the screen: screen readers skip what lies beneath them in the host. */
  isModal?: boolean;
  children?: ReactNode;
}

/**
 * Renders its children in the named host. They read contexts, such as navigation, from the host's position in the tree.
 */
export function LumetraPortal({ hostName, isModal, children }: LumetraPortalProps) {
  const store = useContext(PortalContext);
  const id = useId();

  useLayoutEffect(
    () => store?.put(hostName, { id, content: children, isModal }),
    [store, hostName, id, children, isModal],
  );
  useLayoutEffect(() => () => store?.remove(hostName, id), [store, hostName, id]);

  return null;
}
