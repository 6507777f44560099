export { LumetraBarChartXAxisElementCount } from './bars/LumetraBarChartXAxisElementCount';
export { LumetraBarTooltip } from './bars/LumetraBarTooltip';
export {
  LumetraRegularBarChartCore,
  type LumetraRegularBarChartCoreProps,
} from './bars/LumetraRegularBarChartCore';
export { getCalendarDateIndexConvention } from './calendar/generateCalendar';
export {
  LumetraRegularCalendarChart,
  type LumetraRegularCalendarChartProps,
} from './calendar/LumetraRegularCalendarChart';
export {
  LumetraMiniBarChart,
  LumetraMiniBarChartCore,
  type LumetraMiniBarChartCoreProps,
  type LumetraMiniBarChartProps,
} from './cards/LumetraMiniBarChart';
export { LumetraMiniCalendar, type LumetraMiniCalendarProps } from './cards/LumetraMiniCalendar';
export { LumetraMiniChartHeader, type LumetraMiniChartHeaderProps } from './cards/LumetraMiniChartHeader';
export { LumetraChartInfoSection, type ChartInfoItem } from './headers/LumetraChartInfoSection';
export { LumetraGenericChartTitleAndLabel } from './headers/LumetraGenericChartTitleAndLabel';
export { LumetraRegularChartHeader } from './headers/LumetraRegularChartHeader';
export { LumetraTimePeriodSwitcher } from './headers/LumetraTimePeriodSwitcher';
export type { ChartLabelProps } from './headers/splitChartLabel';
export * from './weight/constants';
export { LumetraBarChartPlaceholder } from './weight/LumetraBarChartPlaceholder';
export { LumetraGenericChartEmptyState } from './weight/LumetraGenericChartEmptyState';
export { LumetraWeightChart, type LumetraWeightChartProps } from './weight/LumetraWeightChart';
export { LumetraWeightChartFrame } from './weight/LumetraWeightChartFrame';
export { LumetraWeightChartSvg } from './weight/LumetraWeightChartSvg';
export { WeightChartCalculator } from './weight/WeightChartCalculator';
