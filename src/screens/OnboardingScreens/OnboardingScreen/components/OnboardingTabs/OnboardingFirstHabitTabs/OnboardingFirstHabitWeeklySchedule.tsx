import { scaleHeight } from '@orlenta/lumetra';
import { type Ref, useImperativeHandle, useRef } from 'react';

import type { PageAnimation } from '../shared/pageFocus';
import { TODAY_INDEX, WEEK_CARD_PADDING, WeekCard } from '../shared/WeekCard';
import { OnboardingFirstHabitItem, type OnboardingFirstHabitItemRef } from './OnboardingFirstHabitItem';

interface OnboardingFirstHabitWeeklyScheduleProps {
  ref: Ref<PageAnimation>;
  displayTodayAsCompleted?: boolean;
}

/** The week with the first habit's card, which wiggles until today is done and then completes. */
export function OnboardingFirstHabitWeeklySchedule({
  ref,
  displayTodayAsCompleted = false,
}: OnboardingFirstHabitWeeklyScheduleProps) {
  const card = useRef<OnboardingFirstHabitItemRef>(null);
  const kind = displayTodayAsCompleted ? 'complete' : 'shake';

  useImperativeHandle(ref, () => ({
    startAnimation: () => card.current?.startAnimation(kind),
    stopAnimation: () => card.current?.stopAnimation(kind),
  }));

  return (
    <WeekCard tickedIndex={displayTodayAsCompleted ? TODAY_INDEX : TODAY_INDEX - 1}>
      <OnboardingFirstHabitItem
        ref={card}
        margin={{ top: scaleHeight(24), horizontal: -WEEK_CARD_PADDING }}
      />
    </WeekCard>
  );
}
