import { useState } from 'react';

import { NavigationHeaderBar, type NavigationHeaderOptions } from './NavigationHeaderBar';

export interface LumetraNavigationHeaderProps {
  /** The screen below the header. */
  scene: { descriptor: { options?: NavigationHeaderOptions } };
  /** The screen below, if any. What the first drawing finds here decides for good on the back button. */
  previous?: unknown;
  navigation: { goBack: () => void };
}

/** Header for navigators that hand over a scene. */
export function LumetraNavigationHeader({ scene, previous, navigation }: LumetraNavigationHeaderProps) {
  const [hasPrevious] = useState(!!previous);
  return (
    <NavigationHeaderBar
      options={scene.descriptor.options}
      onBackPress={hasPrevious ? () => navigation.goBack() : undefined}
    />
  );
}
