import { SCREEN_WIDTH } from '@orlenta/lumetra';
import { Image } from '@orlenta/platform';

import { useTypedLumetraTheme } from '#/hooks';

export const ARTICLE_DETAIL_HERO_IMAGE_SIZE = SCREEN_WIDTH;

export function HeroImage({ imageUrl }: { imageUrl?: string | null }) {
  const backgroundColor = useTypedLumetraTheme().themeValueProvider.getColor('superLight20');
  return (
    <Image
      source={imageUrl || undefined}
      accessibilityLabel=""
      loading="eager"
      style={{
        width: ARTICLE_DETAIL_HERO_IMAGE_SIZE,
        height: ARTICLE_DETAIL_HERO_IMAGE_SIZE,
        backgroundColor,
      }}
    />
  );
}
