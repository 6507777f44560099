import { LumetraNumberEditor } from '../../../utilities/LumetraNumberEditor';
import { patternOf } from '../../../utilities/patternOf';

export interface ChartLabelProps {
  /** The finished text, with its figures in it: "7 h 30 min". */
  translationTemplate: string;
  /** The figures to emphasise, found as literal text in western digits or in the language's. */
  translationArguments: readonly (string | number)[];
}

interface ChartLabelPart {
  text: string;
  isFigure: boolean;
}

const DIGIT = '[0-9\\u0660-\\u0669]';

/** Cuts a label into its figures and the words between them. A figure never matches inside a longer number. */
export function splitChartLabel(label: ChartLabelProps, languageTag: string): ChartLabelPart[] {
  const template = label.translationTemplate;
  const figures = label.translationArguments
    .flatMap((figure) => [String(figure), LumetraNumberEditor.convertToLocalizedNumber(figure, languageTag)])
    .filter(Boolean)
    .sort((a, b) => b.length - a.length);
  // The last alternative consumes other numbers whole.
  const alternatives = [...figures.map((figure) => `${patternOf(figure).source}(?!${DIGIT})`), `${DIGIT}+`];

  const parts: ChartLabelPart[] = [];
  let end = 0;
  for (const { 0: text, index } of template.matchAll(new RegExp(alternatives.join('|'), 'g'))) {
    if (!figures.includes(text)) continue;
    parts.push({ text: template.slice(end, index), isFigure: false }, { text, isFigure: true });
    end = index + text.length;
  }
  return [...parts, { text: template.slice(end), isFigure: false }].filter(({ text }) => text);
}
