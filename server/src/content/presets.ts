import {
  dayOf,
  type Habit,
  type HabitPreset,
  HabitRepeatFrequency,
  repeatDaysFrom,
  type RepeatingName,
} from '@orlenta/contract';

import { textsFor } from '../texts/texts';

const { Daily, Weekly, Monthly, None } = HabitRepeatFrequency;

export const COLOURS = {
  red: ['#FF4B4B', '#FFC9C9'],
  orange: ['#FF9600', '#FFDFB2'],
  yellow: ['#FFC800', '#FFEEB2'],
  green: ['#58CC02', '#CCEFB3'],
  blue: ['#1CB0F6', '#BAE7FC'],
  pink: ['#FC9ACF', '#FEE1F1'],
  purple: ['#CE82FF', '#F0D9FF'],
} as const;

/** Positions in `GOAL_UNITS`. */
export const UNITS = { piece: 2, minute: 3, hour: 4, glass: 5, kilometer: 11 } as const;

export const RHYTHMS: Record<Lowercase<RepeatingName> | 'once', HabitRepeatFrequency> = {
  daily: Daily,
  weekly: Weekly,
  monthly: Monthly,
  once: None,
};

export interface PresetRow {
  symbol: string;
  colour: keyof typeof COLOURS;
  goal?: [amount: number, unit: keyof typeof UNITS];
  /** Hours and minutes; defaults to any time. */
  at?: `${string}:${string}`;
  /** Defaults to daily. */
  rhythm?: HabitRepeatFrequency;
  every?: number;
}

/** By category, in the order in which the app shows them. The names are in `texts/`. */
const CATALOGUE: Record<string, Record<string, PresetRow>> = {
  selfCare: {
    shower: { symbol: 'objectsAndSymbolsShower', colour: 'blue', goal: [10, 'minute'], at: '07:00' },
    skinCare: { symbol: 'lotionBottle', colour: 'pink', goal: [5, 'minute'], at: '21:30' },
    hairCare: {
      symbol: 'objectsAndSymbolsWomanBlondHair',
      colour: 'yellow',
      goal: [15, 'minute'],
      rhythm: Weekly,
    },
  },
  active: {
    run: { symbol: 'personRunning', colour: 'orange', goal: [3, 'kilometer'], at: '07:30' },
    walk: { symbol: 'personWalking', colour: 'green', goal: [30, 'minute'], at: '18:00' },
    dance: { symbol: 'peopleAndActivityWomanDancing', colour: 'pink', goal: [20, 'minute'] },
    pilates: { symbol: 'personGymnastics', colour: 'purple', goal: [30, 'minute'], at: '18:30' },
    strengthTraining: {
      symbol: 'peopleAndActivityLiftingWeightsPerson',
      colour: 'red',
      goal: [30, 'minute'],
    },
    gym: { symbol: 'peopleAndActivityBiceps', colour: 'orange', goal: [1, 'hour'], at: '18:00' },
    stretch: { symbol: 'raisingHands', colour: 'yellow', goal: [10, 'minute'], at: '07:15' },
    yoga: { symbol: 'peopleAndActivityLotusPosition', colour: 'blue', goal: [20, 'minute'], at: '08:00' },
  },
  healthier: {
    drinkWater: { symbol: 'droplet', colour: 'blue', goal: [8, 'glass'] },
    eatVeggies: { symbol: 'broccoli', colour: 'green', goal: [3, 'piece'] },
    eatFruits: { symbol: 'foodsAndDrinksRedApple', colour: 'red', goal: [2, 'piece'] },
    cookMeal: { symbol: 'foodsAndDrinksShallowPanOfFood', colour: 'orange', at: '18:30' },
    wakeUpEarly: { symbol: 'objectAndSymbolsClockAlarm', colour: 'purple', at: '06:30' },
    getSunlight: {
      symbol: 'animalsAndNatureSunWithFace',
      colour: 'yellow',
      goal: [15, 'minute'],
      at: '12:30',
    },
    takeSupplements: { symbol: 'objectAndSymbolsPill', colour: 'pink', at: '08:00' },
  },
  mindfulness: {
    keepJournal: { symbol: 'peopleAndActivityWriting', colour: 'purple', goal: [10, 'minute'], at: '21:00' },
    pray: { symbol: 'peopleAndActivityFoldedHands', colour: 'yellow', goal: [5, 'minute'] },
    meditate: { symbol: 'relievedFace', colour: 'blue', goal: [10, 'minute'], at: '07:00' },
    meTime: { symbol: 'hotBeverage', colour: 'pink', goal: [30, 'minute'], at: '20:00' },
    digitalDetox: {
      symbol: 'objectsAndSymbolsNoMobilePhones',
      colour: 'red',
      goal: [1, 'hour'],
      at: '21:00',
    },
  },
  learn: {
    read: { symbol: 'objectAndSymbolsBooks', colour: 'blue', goal: [20, 'minute'], at: '21:30' },
    takeCourse: {
      symbol: 'objectAndSymbolsGraduationCap',
      colour: 'purple',
      goal: [45, 'minute'],
      at: '19:00',
    },
    practiceInstrument: {
      symbol: 'peopleAndActivityMusicalNote',
      colour: 'pink',
      goal: [20, 'minute'],
      at: '17:00',
    },
    study: { symbol: 'smileysNerd', colour: 'green', goal: [45, 'minute'], at: '16:00' },
    researchTopic: {
      symbol: 'objectAndSymbolsLeftPointingMagnifyingGlass',
      colour: 'yellow',
      goal: [30, 'minute'],
      rhythm: Weekly,
    },
    doAssignment: {
      symbol: 'objectsAndSymbolsFountainPen1',
      colour: 'orange',
      goal: [1, 'hour'],
      at: '15:00',
    },
  },
  improveSocialLife: {
    callALovedOne: {
      symbol: 'objectAndSymbolsMobilePhone',
      colour: 'pink',
      goal: [15, 'minute'],
      at: '18:00',
      rhythm: Weekly,
    },
    planSocialGatherings: { symbol: 'partyPopper', colour: 'yellow', rhythm: Weekly },
    spendQualityTime: {
      symbol: 'peopleAndActivityPeoplePeopleHugging',
      colour: 'red',
      goal: [1, 'hour'],
      rhythm: Weekly,
    },
  },
  thriveFinancially: {
    createBudget: {
      symbol: 'objectsAndSymbolsMoneyBag',
      colour: 'green',
      goal: [30, 'minute'],
      rhythm: Monthly,
    },
    trackInvestments: {
      symbol: 'objectsAndSymbolsBarChart',
      colour: 'blue',
      goal: [15, 'minute'],
      rhythm: Weekly,
    },
    trackExpenses: { symbol: 'objectsAndSymbolsReceipt', colour: 'orange', goal: [5, 'minute'], at: '20:30' },
  },
  houseChores: {
    sweep: { symbol: 'objectsAndSymbolsBroom', colour: 'yellow', goal: [15, 'minute'] },
    makeBed: { symbol: 'bed', colour: 'blue', at: '07:15' },
    doLaundry: { symbol: 'objectsAndSymbolsBubbles', colour: 'purple', rhythm: Weekly },
    cleanHouse: {
      symbol: 'objectsAndSymbolsBucket',
      colour: 'green',
      goal: [1, 'hour'],
      at: '10:00',
      rhythm: Weekly,
    },
    cleanDishes: { symbol: 'objectsAndSymbolsSponge', colour: 'pink', goal: [15, 'minute'], at: '19:30' },
    payBills: { symbol: 'objectAndSymbolsDollar', colour: 'red', rhythm: Monthly },
    doTaxes: {
      symbol: 'objectsAndSymbolsBank',
      colour: 'orange',
      goal: [1, 'hour'],
      rhythm: Monthly,
      every: 3,
    },
  },
};

function secondsOf(time: PresetRow['at']): number | null {
  if (!time) return null;
  const [hours, minutes] = time.split(':').map(Number);
  return (hours! * 60 + minutes!) * 60;
}

export const findPreset = (id: string): PresetRow | undefined =>
  Object.values(CATALOGUE).find((rows) => Object.hasOwn(rows, id))?.[id];

/** A habit that is not stored yet and starts today. */
export function habitTemplate(
  id: string,
  title: string,
  row: PresetRow,
  timeZone: string,
): Habit & { id: string } {
  const { symbol, colour, goal, at, rhythm = Daily, every = 1 } = row;
  const now = new Date();
  const isRepeated = rhythm !== None;
  return {
    id,
    presetId: id,
    routineId: null,
    isCustom: false,
    title,
    symbol,
    primaryColor: COLOURS[colour][0],
    secondaryColor: COLOURS[colour][1],
    startDate: now.toISOString(),
    endDate: null,
    isRepeated,
    repeatFrequency: isRepeated ? rhythm : null,
    repeatInterval: isRepeated ? every : null,
    repeatDays: repeatDaysFrom(dayOf(now, timeZone), { repeatFrequency: rhythm, repeatDays: null }),
    goalUnit: goal ? UNITS[goal[1]] : null,
    goalAmount: goal?.[0] ?? null,
    startTimeSeconds: secondsOf(at),
    endTimeSeconds: null,
    isReminderEnabled: false,
    subhabits: null,
  };
}

/** The presets, translated into the first supported language of the header. */
export function presetsFor(acceptLanguage: string | undefined, timeZone: string): HabitPreset[] {
  const { presetCategories, presets } = textsFor(acceptLanguage);
  return Object.entries(CATALOGUE).flatMap(([category, rows]) =>
    Object.entries(rows).map(([id, row]) => ({
      ...habitTemplate(id, presets[id]!, row, timeZone),
      category: presetCategories[category]!,
    })),
  );
}
