import { useEffect } from 'react';

import { useQelNavigation } from '#/hooks';

/** In place of a screen that has nothing to show: goes back at once. */
export function LeaveScreen() {
  const navigation = useQelNavigation();
  useEffect(() => navigation.goBack(), [navigation]);
  return null;
}
