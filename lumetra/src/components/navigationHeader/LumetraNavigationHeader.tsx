import { useState } from 'react';

import { NavigationHeaderBar, type NavigationHeaderOptions } from './NavigationHeaderBar';

export interface LumetraNavigationHeaderProps {
  /** The screen below the header. */
  scene: { descriptor: { options?: NavigationHeaderOptions } };
  /** The previous screen, if any. Its value at the first render decides whether there is a back button. */
  previous?: unknown;
  navigation: { goBack: () => void };
}

/** Header for navigators that pass a scene. */
export function LumetraNavigationHeader({ scene, previous, navigation }: LumetraNavigationHeaderProps) {
  const [hasPrevious] = useState(!!previous);
  return (
    <NavigationHeaderBar
      options={scene.descriptor.options}
      onBackPress={hasPrevious ? () => navigation.goBack() : undefined}
    />
  );
}
