/*
 * Gives the shared journey card its large measures, a title of at most two lines and a description
 * of at most three.
 */
import { LumetraText } from '../../../primitives';
import { scaleHeight, scaleWidth } from '../../../scaling';
import { JourneyCard, type JourneyCardLayout } from './JourneyCard';
import type { LumetraJourneyItemProps } from './types';

const HEIGHT = scaleWidth(136);
const GAP = scaleHeight(16);

/**
 * The last dot lies below the card, in the middle of the gap: before scaling, 136 + 16 / 2 = 144.
 * It therefore needs the margin that the card adds under the item.
 */
const LAYOUT: JourneyCardLayout = {
  height: HEIGHT,
  gap: GAP,
  footerHeight: scaleHeight(24),
  dotsAbove: [scaleWidth(14), scaleWidth(36)],
  dotsBelow: [scaleWidth(100), scaleWidth(122), HEIGHT + GAP / 2],
};

/** One step of a journey. Stacked cards are joined by a dotted line. */
export function LumetraJourneyItem(props: LumetraJourneyItemProps) {
  return (
    <JourneyCard {...props} layout={LAYOUT}>
      <LumetraText variant="headline3" numberOfLines={2} limitLargeScaling>
        {props.title}
      </LumetraText>
      <LumetraText variant="body3Regular" numberOfLines={3} limitLargeScaling>
        {props.description}
      </LumetraText>
    </JourneyCard>
  );
}
