export * from './choices/choiceTabs';
export {
  QelEmotion,
  QelEmotionIcon,
  QelMenstruationType,
  QelMenstruationTypeIcon,
  QelOvulationTest,
  QelOvulationTestIcon,
  QelPills,
  QelPillsIcon,
  QelPregnancyPerks,
  QelPregnancyPerksIcon,
  QelSex,
  QelSexIcon,
  QelSupplements,
  QelSymptoms,
  QelSymtomsIcon,
  QelVaginalDischarge,
  QelVaginalDischargeIcon,
} from './choices/options';
export {
  type LoggingTabSelectionChangeMiddleware,
  useLoggingTabWithCheckboxGroup,
} from './choices/useLoggingTabWithCheckboxGroup';
export * from './handlers';
export type * from './ILoggingTabHandler';
export { NotesLoggingTab } from './NotesLoggingTab';
export { WeightLoggingTab } from './weight/WeightLoggingTab';
