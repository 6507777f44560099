/*
 * Binds each choice question of the logging sheet to its wording and pictures. Each component
 * hands the props it received to a single-choice or multiple-choice tab and adds a question key, a
 * label map and, except for supplements, an icon map. The props are spread first, so the values
 * written here win over props of the same name. No component here keeps state of its own.
 */
import type { LoggingTabProps } from '../ILoggingTabHandler';
import { MultipleChoiceTab, SingleChoiceTab } from './ChoiceTab';
import * as Labels from './optionLabels';
import * as Options from './options';
import { SexLoggingTabSelectionChangeMiddleware } from './SexLoggingTabSelectionChangeMiddleware';

export const MenstruationLoggingTab = (props: LoggingTabProps) => (
  <SingleChoiceTab
    {...props}
    question="calendarScreen_loggingModal_tab_1_title_text"
    labels={Labels.MENSTRUATION_TYPE_LABELS}
    icons={Options.QelMenstruationTypeIcon}
  />
);

/**
 * The 10 in the question key matches the keys inside `PILLS_LABELS`. It does not follow the order
 * of the components here.
 */
export const PillLoggingTab = (props: LoggingTabProps) => (
  <SingleChoiceTab
    {...props}
    question="calendarScreen_loggingModal_tab_10_title_text"
    labels={Labels.PILLS_LABELS}
    icons={Options.QelPillsIcon}
  />
);

export const OvulationTestTab = (props: LoggingTabProps) => (
  <SingleChoiceTab
    {...props}
    question="calendarScreen_loggingModal_tab_6_title_text"
    labels={Labels.OVULATION_TEST_LABELS}
    icons={Options.QelOvulationTestIcon}
  />
);

export const VaginalDischargeLoggingTab = (props: LoggingTabProps) => (
  <MultipleChoiceTab
    {...props}
    question="calendarScreen_loggingModal_tab_2_title_text"
    labels={Labels.VAGINAL_DISCHARGE_LABELS}
    icons={Options.QelVaginalDischargeIcon}
  />
);

export const EmotionLoggingTab = (props: LoggingTabProps) => (
  <MultipleChoiceTab
    {...props}
    question="calendarScreen_loggingModal_tab_3_title_text"
    labels={Labels.EMOTION_LABELS}
    icons={Options.QelEmotionIcon}
  />
);

export const SymptomsLoggingTab = (props: LoggingTabProps) => (
  <MultipleChoiceTab
    {...props}
    question="calendarScreen_loggingModal_tab_4_title_text"
    labels={Labels.SYMPTOMS_LABELS}
    icons={Options.QelSymtomsIcon}
  />
);

/**
 * The one tab here with a middleware, because its answers can exclude each other. With protected
 * (0) ticked, ticking no sex (3) leaves [3] instead of [0, 3].
 */
export const SexLoggingTab = (props: LoggingTabProps) => (
  <MultipleChoiceTab
    {...props}
    question="calendarScreen_loggingModal_tab_7_title_text"
    labels={Labels.SEX_LABELS}
    icons={Options.QelSexIcon}
    middleware={SexLoggingTabSelectionChangeMiddleware}
  />
);

export const PregnancyPerksLoggingTab = (props: LoggingTabProps) => (
  <MultipleChoiceTab
    {...props}
    question="loggingModal_perks_title_text"
    labels={Labels.PREGNANCY_PERKS_LABELS}
    icons={Options.QelPregnancyPerksIcon}
  />
);

/**
 * `options.ts` has no icon map for supplements, so none is passed.
 */
export const SupplementsLoggingTab = (props: LoggingTabProps) => (
  <MultipleChoiceTab
    {...props}
    question="loggingModal_supplements_title_text"
    labels={Labels.SUPPLEMENTS_LABELS}
  />
);
