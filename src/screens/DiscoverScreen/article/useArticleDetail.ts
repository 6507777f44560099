import { useState } from 'react';

import { Screens } from '#/constants/AppConstantsIndex';
import { Events } from '#/constants/events';
import { useQelNavigation, useQelRoute, useQuery } from '#/hooks';
import { textParam } from '#/navigation/linkParams';
import { GetArticleDetailQuery } from '#/services/discover/queries';
import { logEvent } from '#/services/events/logEvent';

import { useShareText } from '../useShareText';
import { generateArticleDetailSharedElements } from './sharedElements';

/** The article and its actions. An action is undefined while the article has nothing for it. */
export function useArticleDetail() {
  const route = useQelRoute<'ARTICLE_DETAIL'>();
  const { navigate } = useQelNavigation();
  const shareText = useShareText();
  const [sharedElementId] = useState(() => generateArticleDetailSharedElements(route)[0]);
  const id = textParam(route.params?.id);
  const referrerScreen = textParam(route.params?.fromScreen);

  const query = useQuery(id === undefined ? undefined : new GetArticleDetailQuery(id), {
    onSuccess: ({ titleEnglish }) =>
      logEvent(Events.BLOG_ENTRY_DISPLAYED, { entry: titleEnglish ?? '', referrerScreen }),
  });
  const article = query.status === 'loaded' ? query.data : undefined;
  const { title, titleEnglish, headerImageLink, shareLink, routineId } = article ?? {};
  const entry = titleEnglish ?? '';

  const share = async () => {
    const message = [title, shareLink].filter(Boolean).join(' ');
    if (await shareText({ message })) logEvent(Events.BLOG_SHARED, { entry });
  };
  const openRoutine = (routineId: string) => {
    logEvent(Events.ADD_TO_MY_ROUTINE_CLICKED, { entry, referrerScreen });
    navigate(Screens.ROUTINE_SCREEN, {
      routineId,
      fromScreen: referrerScreen,
      fromEntry: titleEnglish ?? undefined,
    });
  };

  return {
    id,
    query,
    article,
    sharedElementId,
    image: textParam(route.params?.image) ?? headerImageLink,
    title: textParam(route.params?.title) ?? title,
    share: shareLink ? () => void share() : undefined,
    openRoutine: routineId ? () => openRoutine(routineId) : undefined,
  };
}
