export { LumetraMiniChartHeader, type LumetraMiniChartHeaderProps } from './cards/LumetraMiniChartHeader';
