import { useState } from 'react';
import { View } from 'react-native';

import { LumetraText } from '../../../primitives';
import { useLumetraTheme } from '../../../provider';
import { scaleHeight, scaleWidth } from '../../../scaling';
import { JourneyCard, type JourneyCardLayout } from './JourneyCard';
import { hasFooter } from './JourneyFooter';
import type { LumetraJourneyItemProps } from './types';

interface LumetraJourneyItemSmallProps extends LumetraJourneyItemProps {
  /** False leaves only the check circle. */
  shouldRenderDots?: boolean;
}

const LAYOUT: JourneyCardLayout = {
  height: scaleWidth(112),
  gap: scaleHeight(12),
  dotsAbove: [scaleWidth(5), scaleWidth(29)],
  dotsBelow: [scaleWidth(83), scaleWidth(107)],
};
const LAYOUT_WITHOUT_DOTS = { ...LAYOUT, dotsAbove: [], dotsBelow: [] };

/** The compact journey card. Its description takes the lines that the title and the footer leave. */
export function LumetraJourneyItemSmall({ shouldRenderDots = true, ...props }: LumetraJourneyItemSmallProps) {
  const { lineHeight } = useLumetraTheme().themeValueProvider.getFontStyle('body2SemiBold');
  const [isTitleShort, setIsTitleShort] = useState(false);
  const descriptionLines = (isTitleShort ? 3 : 2) + (hasFooter(props) ? 0 : 1);

  return (
    <JourneyCard {...props} layout={shouldRenderDots ? LAYOUT : LAYOUT_WITHOUT_DOTS}>
      {/* The title's line count is derived from its height, because browsers have no `onTextLayout`. */}
      <View onLayout={({ nativeEvent }) => setIsTitleShort(nativeEvent.layout.height < 1.5 * lineHeight)}>
        <LumetraText variant="body2SemiBold" numberOfLines={2} limitLargeScaling>
          {props.title}
        </LumetraText>
      </View>
      <LumetraText variant="footnote2Regular" numberOfLines={descriptionLines} limitLargeScaling>
        {props.description}
      </LumetraText>
    </JourneyCard>
  );
}
