import { scaleHeight } from '../../../scaling';
import { LumetraBarChartXAxisElementCount } from '../bars/LumetraBarChartXAxisElementCount';
import { MAIN_RULLER_INDICATOR_COUNT, RULER_INDICATOR_TOP } from './constants';
import { BIG_MARK_HEIGHT, DRAWING_TOP, FRAME_TOP, FRAME_WIDTH, getRulerWidth } from './layout';

interface WeightChartSettings {
  /** Height of the ruler in design units, as given to the chart. */
  chartHeight: number;
  /** A week by default. */
  numberOfViewableColumns?: number;
  /** In the chart's unit. */
  targetWeight?: number;
  /** As given to the chart; a ruler with units leaves less room for the columns. */
  rulerWeightTypeVisibilty?: boolean;
}

const INTERVALS = MAIN_RULLER_INDICATOR_COUNT - 1;
/** Frame and drawing have different top margins. This is the middle of the top mark, seen from the drawing. */
const TOP_MARK_Y = FRAME_TOP + RULER_INDICATOR_TOP + BIG_MARK_HEIGHT / 2 - DRAWING_TOP;

const isLogged = (weight: number | undefined): weight is number => Number.isFinite(weight) && weight! > 0;

/** 0.5, 1, 2, 2.5, 5, 10, 20, 25, 50 … */
const roundStep = (index: number) => [0.5, 1, 2, 2.5][index % 4]! * 10 ** Math.floor(index / 4);

/** The finest scale of round numbers that holds both weights, with them near its middle. */
function findScale(lowest: number, highest: number) {
  for (let index = 0; ; index++) {
    const step = roundStep(index);
    const firstMark = Math.floor(lowest / step);
    const spareMarks = INTERVALS - (Math.ceil(highest / step) - firstMark);
    if (spareMarks >= 0) return { step, bottom: Math.max(firstMark - Math.floor(spareMarks / 2), 0) * step };
  }
}

/**
 * The geometry that the weight chart's frame and drawing share. A weight of 0 is a day without a log.
 *
 * @example
 * const calculator = new WeightChartCalculator({ chartHeight: 160, targetWeight: 68 });
 * <LumetraWeightChart calculator={calculator} chartHeight={160} weightSummary={summary} columnLabels={days} />
 */
export class WeightChartCalculator {
  readonly numberOfViewableColumns: number;
  readonly targetWeight?: number;
  readonly columnWidth: number;
  readonly svgWidth: number;
  readonly svgHeight: number;
  private readonly rulerHeight: number;

  constructor(settings: WeightChartSettings) {
    this.numberOfViewableColumns =
      settings.numberOfViewableColumns ?? LumetraBarChartXAxisElementCount.Weekly;
    this.targetWeight = isLogged(settings.targetWeight) ? settings.targetWeight : undefined;
    this.rulerHeight = scaleHeight(settings.chartHeight);
    this.svgWidth = FRAME_WIDTH - getRulerWidth(settings.rulerWeightTypeVisibilty);
    this.svgHeight = TOP_MARK_Y + this.rulerHeight;
    this.columnWidth = this.svgWidth / this.numberOfViewableColumns;
  }

  /** The labels of the big marks, from the top down. */
  calculateRulerSteps(weights: readonly number[]): number[] {
    const { step, bottom } = this.scaleOf(weights);
    return Array.from(
      { length: MAIN_RULLER_INDICATOR_COUNT },
      (_, mark) => bottom + (INTERVALS - mark) * step,
    );
  }

  /** One point for each column. A day without a log takes the height of the log before it, else of the first. */
  calculateSvgCoodinates(weights: readonly number[]): { x: number; y: number }[] {
    const scale = this.scaleOf(weights);
    let lastLog = weights.find(isLogged) ?? scale.bottom;
    return weights.slice(0, this.numberOfViewableColumns).map((weight, column) => {
      if (isLogged(weight)) lastLog = weight;
      return { x: (column + 0.5) * this.columnWidth, y: this.yOf(lastLog, scale) };
    });
  }

  /** 0 without a goal. */
  calculateTargetYCoordinate(weights: readonly number[]): number {
    return this.targetWeight === undefined ? 0 : this.yOf(this.targetWeight, this.scaleOf(weights));
  }

  private scaleOf(weights: readonly number[]) {
    const values = [...weights, this.targetWeight].filter(isLogged);
    return values.length ? findScale(Math.min(...values), Math.max(...values)) : findScale(0, 100);
  }

  private yOf(weight: number, { step, bottom }: ReturnType<typeof findScale>): number {
    return TOP_MARK_Y + this.rulerHeight * (1 - (weight - bottom) / (INTERVALS * step));
  }
}
