import { type ScreenName, Screens } from '#/constants/AppConstantsIndex';
import { useQelNavigation, useQelRoute, useQuery } from '#/hooks';
import { textParam } from '#/navigation/linkParams';
import {
  type DiscoverArticle,
  type DiscoverCategory,
  GetArticleDetailQuery,
} from '#/services/discover/queries';

const ROUTES_OF_THE_TAB: ScreenName[] = [Screens.DISCOVER, Screens.DISCOVER_SHARED_ELEMENTS_SCREEN];

/** Opens articles and categories. On the Discover tab it also opens the article that a link names. */
export function useDiscoverScreenNavigation(fromScreen: ScreenName) {
  const navigation = useQelNavigation();
  const route = useQelRoute<'DISCOVER'>();

  const navigateArticleDetail = ({ id, image, title, sharedElementId }: DiscoverArticle) =>
    navigation.push(Screens.ARTICLE_DETAIL, {
      id,
      fromScreen,
      image: image ?? '',
      title: title ?? '',
      sharedElementId,
    });
  const navigateCategoryDetail = ({ entities, title }: DiscoverCategory) => {
    // The second tap of a double tap would push the category twice.
    if (!navigation.isFocused()) return;
    navigation.push(Screens.DISCOVER_CATEGORY_DETAIL_LIST_SCREEN, { list: entities, title });
  };

  const linkedId = ROUTES_OF_THE_TAB.includes(route.name)
    ? textParam(route.params?.articleIdToBeOpened)
    : undefined;
  // Cleared so that the same link works a second time, and a reload of the feed opens nothing.
  const clearLink = () => navigation.setParams({ articleIdToBeOpened: undefined });
  useQuery(linkedId === undefined ? undefined : new GetArticleDetailQuery(linkedId), {
    onSuccess({ id, title, headerImageLink }) {
      clearLink();
      navigateArticleDetail({ id, title, image: headerImageLink, sharedElementId: '' });
    },
    onFailure: clearLink,
  });

  return { navigateArticleDetail, navigateCategoryDetail };
}
