import { useRef } from 'react';
import type { View } from 'react-native';

import { useQelNavigation } from '#/hooks';
import type { DiscoverArticle } from '#/services/discover/queries';

import { rememberSharedElement } from '../article/sharedElements';
import type { Card } from './cards';
import { PictureCard } from './PictureCard';
import { QuizItemCard } from './QuizItemCard';

interface DiscoverCardProps {
  card: Card;
  onArticlePress: (article: DiscoverArticle) => void;
  onImageLoaded: (cardKey: string) => void;
  isWide?: boolean;
}

export function DiscoverCard({ card, onArticlePress, onImageLoaded, isWide }: DiscoverCardProps) {
  const navigation = useQelNavigation();
  const view = useRef<View>(null);
  const reportLoad = () => onImageLoaded(card.key);
  if ('quiz' in card) return <QuizItemCard itemData={card.quiz} isWide={isWide} onImageLoaded={reportLoad} />;

  const { article } = card;
  const open = () => {
    // The second tap of a double tap would push the article twice.
    if (!navigation.isFocused()) return;
    rememberSharedElement(article.sharedElementId, view.current);
    onArticlePress(article);
  };
  return (
    <PictureCard
      ref={view}
      image={article.image}
      title={article.title}
      isWide={isWide}
      onImageLoaded={reportLoad}
      onPress={open}
    />
  );
}
