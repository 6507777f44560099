import { type LumetraEmoji, LumetraEmojis } from '../../../emoji';
import { LumetraLoggingId } from '../../data/LumetraLoggingId';
import type { LogRecord } from '../../data/records';
import * as Options from '../../tabs/choices/options';
import type { ILoggingTabHandler } from '../../tabs/ILoggingTabHandler';

export interface LoggingSummaryItem {
  handler: ILoggingTabHandler;
  id: LumetraLoggingId;
  label: string;
  /** The weight with its unit. */
  logLabelSuffix?: string;
  /** Present as soon as the day has a record of the type. */
  logEmojis?: LumetraEmoji[];
}

const ICONS: Partial<Record<LumetraLoggingId, Options.OptionIcons>> = {
  [LumetraLoggingId.Menstruation]: Options.QelMenstruationTypeIcon,
  [LumetraLoggingId.VaginalDischarge]: Options.QelVaginalDischargeIcon,
  [LumetraLoggingId.Emotion]: Options.QelEmotionIcon,
  [LumetraLoggingId.Sex]: Options.QelSexIcon,
  [LumetraLoggingId.OvulationTest]: Options.QelOvulationTestIcon,
  [LumetraLoggingId.Notes]: Options.QelNotesIcon,
  [LumetraLoggingId.Pill]: Options.QelPillsIcon,
  [LumetraLoggingId.PregnancyPerks]: Options.QelPregnancyPerksIcon,
};

/** One picture for each option that was logged. Values that name no option have none. */
export function getLogEmojis(
  id: LumetraLoggingId,
  records: readonly LogRecord[],
): LumetraEmoji[] | undefined {
  const own = records.filter(({ type }) => type === id);
  if (id === LumetraLoggingId.Weight || own.length === 0) return undefined;
  if (id === LumetraLoggingId.Supplements) return [LumetraEmojis.objectAndSymbolsPill!];

  const options = own
    .flatMap(({ data }) => data)
    .map(({ data }) => (id === LumetraLoggingId.Notes ? Options.QelNotes.ActiveNote : Number(data)));
  const icons = ICONS[id] ?? Options.QelSymtomsIcon;
  return [...new Set(options)].flatMap((option) => icons[option] ?? []);
}

/** The user's tabs in their order, then the removed ones that still have a log, which are disabled. */
export function toSummaryRows<Item extends Omit<LoggingSummaryItem, 'handler' | 'label'>>(
  items: readonly Item[],
  order: readonly LumetraLoggingId[],
) {
  const chosen = order.flatMap((id) => items.find((item) => item.id === id) ?? []);
  const removed = items.filter((item) => !order.includes(item.id) && (item.logEmojis || item.logLabelSuffix));
  return [...chosen, ...removed].map((item) => ({ ...item, disabled: !order.includes(item.id) }));
}
