import { createStatementTab } from './createStatementTab';

export const OnboardingProcrastinationStatementTab = createStatementTab({
  title: 'onboardingScreen_statement_procrastination_title_text',
  statement: 'onboardingScreen_statement_procrastination_description_text',
  picture: 'procrastinationStatement',
  field: 'statementProcrastinating',
});

export const OnboardingTiredStatementTab = createStatementTab({
  title: 'onboardingScreen_statement_motivation_title_text',
  statement: 'onboardingScreen_statement_motivation_description_text',
  picture: 'tiredStatement',
  field: 'statementUnmotivated',
});

export const OnboardingBusyStatementTab = createStatementTab({
  title: 'onboardingScreen_statement_busy_title_text',
  statement: 'onboardingScreen_statement_busy_description_text',
  picture: 'busyStatement',
  field: 'statementBusy',
});

export const OnboardingRoutinesStatementTab = createStatementTab({
  title: 'onboardingScreen_statement_routine_title_text',
  statement: 'onboardingScreen_statement_routine_description_text',
  picture: 'routinesStatement',
  field: 'statementBuildRoutines',
  tint: 'habitOrange20',
});

export const OnboardingProductiveStatementTab = createStatementTab({
  title: 'onboardingScreen_statement_productive_title_text',
  statement: 'onboardingScreen_statement_productive_description_text',
  picture: 'productiveStatement',
  field: 'statementBeProductive',
  tint: 'habitRed20',
});

export const OnboardingDedicationStatementTab = createStatementTab({
  title: 'onboardingScreen_statement_dedication_title_text',
  statement: 'onboardingScreen_statement_dedication_description_text',
  picture: 'dedicationStatement',
  field: 'statementHabitDedication',
  tint: 'habitPurple20',
});
