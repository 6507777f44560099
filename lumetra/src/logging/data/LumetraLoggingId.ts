/** The kinds of log. A value names a tab of the sheet and is the `type` of its log on the period API. */
export enum LumetraLoggingId {
  Menstruation = 'period',
  VaginalDischarge = 'discharge',
  Emotion = 'emotion',
  Symptoms = 'symptom',
  Weight = 'weight',
  Sex = 'sex',
  OvulationTest = 'ovulation_test',
  Notes = 'note',
  /** Has no tab. */
  Temperature = 'temperature',
  Pill = 'pill',
  Supplements = 'supplement',
  PregnancyPerks = 'pregnancy_perk',
}
