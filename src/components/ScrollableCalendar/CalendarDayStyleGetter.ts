import { type LumetraThemeValueProvider, scaleWidth } from '@orlenta/lumetra';
import type { ViewStyle } from 'react-native';

export interface CalendarDayState {
  isToday: boolean;
  isFutureDay: boolean;
  isCompletedDay: boolean;
}

/** A future day shows its number even if it was ticked ahead. */
export const showsCheck = ({ isCompletedDay, isFutureDay }: CalendarDayState) =>
  isCompletedDay && !isFutureDay;

/** The colours of a day in the month list. */
export class CalendarDayStyleGetter {
  constructor(private readonly theme: Pick<LumetraThemeValueProvider, 'getColor'>) {}

  getDayTextColor(state: CalendarDayState): string {
    return this.theme.getColor(showsCheck(state) ? 'habitGreen100' : 'textColor');
  }

  getInnerDayContainerStyle(state: CalendarDayState): ViewStyle {
    if (showsCheck(state)) return { backgroundColor: this.theme.getColor('habitGreen20') };
    return state.isToday
      ? { backgroundColor: this.theme.getColor('globalUiCoolGray50'), borderRadius: scaleWidth(8) }
      : { backgroundColor: this.theme.getColor('globalUiOpacityWhite') };
  }
}
