import { createContext, useState, type ReactNode } from 'react';

import { PortalStore } from './PortalStore';

export const PortalContext = createContext<PortalStore | null>(null);

/** Connects the portals and hosts below it. `LumetraProvider` mounts one at the root. */
export function LumetraPortalProvider({ children }: { children?: ReactNode }) {
  const [store] = useState(() => new PortalStore());
  return <PortalContext.Provider value={store}>{children}</PortalContext.Provider>;
}
