import { Fragment, useContext, useSyncExternalStore } from 'react';

import { PortalContext } from './LumetraPortalProvider';
import { PortalStore } from './PortalStore';

export interface LumetraPortalHostProps {
  /** Portals whose `hostName` is this name draw here, the latest on top. */
  name: string;
}

const NO_PORTALS = new PortalStore();

/** The place in the tree where the portals of its name draw. */
export function LumetraPortalHost({ name }: LumetraPortalHostProps) {
  const store = useContext(PortalContext) ?? NO_PORTALS;
  const read = () => store.entriesOf(name);
  const entries = useSyncExternalStore(store.subscribe, read, read);
  return entries.map(({ id, content }) => <Fragment key={id}>{content}</Fragment>);
}
