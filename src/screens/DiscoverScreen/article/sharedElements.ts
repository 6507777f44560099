import type { View } from 'react-native';

import { IS_IOS } from '#/constants/AppConstantsIndex';
import { textParam } from '#/navigation/linkParams';

/** An article may have a card in the feed and one in a category, so the card that was pressed counts. */
let pressed: { id?: string; view: View | null } | undefined;

export function rememberSharedElement(id: string | undefined, view: View | null): void {
  pressed = { id, view };
}

export const findSharedElement = (id: string) => (pressed?.id === id ? pressed.view : null);

/** The ids of what travels from the screen below into an article: the card's picture, on iOS only. */
export function generateArticleDetailSharedElements({
  params,
}: {
  params?: { sharedElementId?: string };
}): string[] {
  const id = textParam(params?.sharedElementId);
  return IS_IOS && id !== undefined ? [id] : [];
}
