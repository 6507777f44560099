import { CoveredView } from '@orlenta/lumetra';
import { blockBackButton } from '@orlenta/platform';
import { type ReactNode, useEffect } from 'react';
import { Keyboard } from 'react-native';

export interface CoveredAppProps {
  /** A layer covers the whole app, so nothing in it may react. Its screens stay as they are. */
  isCovered: boolean;
  children: ReactNode;
}

export function CoveredApp({ isCovered, children }: CoveredAppProps) {
  useEffect(() => {
    if (!isCovered) return;
    Keyboard.dismiss();
    return blockBackButton();
  }, [isCovered]);
  return <CoveredView isCovered={isCovered}>{children}</CoveredView>;
}
