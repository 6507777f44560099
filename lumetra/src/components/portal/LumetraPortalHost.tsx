import { createContext, useContext, useSyncExternalStore, type ReactNode } from 'react';

import { CoveredView } from './CoveredView';
import { PortalContext } from './LumetraPortalProvider';
import { PortalStore } from './PortalStore';

export interface LumetraPortalHostProps {
  /** Portals with this `hostName` render here, the latest on top. */
  name: string;
  /** The content beneath the portals. Screen readers skip it while one of the portals is a modal. */
  children?: ReactNode;
}

const NO_PORTALS = new PortalStore();

/** Whether a later modal of the same host lies over this portal's content. */
export const IsPortalCovered = createContext(false);

/** The place in the tree where the portals with its name render. */
export function LumetraPortalHost({ name, children }: LumetraPortalHostProps) {
  const store = useContext(PortalContext) ?? NO_PORTALS;
  const read = () => store.entriesOf(name);
  const entries = useSyncExternalStore(store.subscribe, read, read);
  const topModal = entries.findLastIndex(({ isModal }) => isModal);
  return (
    <>
      {children && <CoveredView isCovered={topModal >= 0}>{children}</CoveredView>}
      {entries.map(({ id, content }, index) => (
        <IsPortalCovered.Provider key={id} value={index < topModal}>
          {content}
        </IsPortalCovered.Provider>
      ))}
    </>
  );
}
