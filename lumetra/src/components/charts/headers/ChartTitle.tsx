import { LumetraText, type LumetraTextProps } from '../../../primitives';
import { useLumetraTheme } from '../../../provider';
import { scaleHeight } from '../../../scaling';

/** The small grey title over a chart's figure. Draws nothing without a text. */
export function ChartTitle(props: Omit<LumetraTextProps, 'variant'>) {
  const color = useLumetraTheme().themeValueProvider.getColor('barChartCommonColorLight40');
  if (!props.children) return null;
  return (
    <LumetraText variant="overlineRegular" color={color} margin={{ bottom: scaleHeight(2) }} {...props} />
  );
}
