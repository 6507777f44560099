/*
 * Defines the options of each choice question as numeric enums and pairs them with emojis. An enum
 * member is the key into both the icon map here and the label map in `optionLabels.ts`, so a new
 * option needs an entry in each map its question has. The numbers start at 0 in each enum and
 * overlap: 1 is Light, Sticky or Sad. A number therefore means something only together with the
 * type of its log.
 */
import { type LumetraEmoji, LumetraEmojis } from '../../../emoji';

// The numbers are what the period API stores. Never renumber a member.

export type OptionIcons<Option extends number = number> = Readonly<Record<Option, LumetraEmoji | undefined>> &
  Readonly<Partial<Record<number, LumetraEmoji>>>;

/**
 * NoFlow is a real answer with the number 0. Test for a missing answer with `undefined` or an
 * empty list, since a truthiness check would treat 0 as no answer.
 */
export enum QelMenstruationType {
  NoFlow = 0,
  Light = 1,
  Medium = 2,
  Heavy = 3,
}

/**
 * The type lets an icon be `undefined` but not left out, so an option without a picture has to be
 * written down as such.
 */
export const QelMenstruationTypeIcon: OptionIcons<QelMenstruationType> = {
  [QelMenstruationType.NoFlow]: LumetraEmojis.prohibited,
  [QelMenstruationType.Light]: LumetraEmojis.droplet,
  [QelMenstruationType.Medium]: LumetraEmojis.droplets,
  [QelMenstruationType.Heavy]: LumetraEmojis.umbrellaWithRainDrops,
};

/**
 * TypeScript gives numeric enums a reverse mapping, so `Object.values` on this one yields the six
 * names as well as the six numbers. Filter by type before listing options that way.
 */
export enum QelVaginalDischarge {
  Spotting = 0,
  Sticky = 1,
  Creamy = 2,
  Watery = 3,
  EggWhite = 4,
  Unusual = 5,
}

/**
 * Emojis are shared between questions: the droplet stands for Watery here and for Light
 * menstruation above. A picture alone does not identify an option.
 */
export const QelVaginalDischargeIcon: OptionIcons<QelVaginalDischarge> = {
  [QelVaginalDischarge.Spotting]: LumetraEmojis.redDot,
  [QelVaginalDischarge.Sticky]: LumetraEmojis.adhesiveBandage,
  [QelVaginalDischarge.Creamy]: LumetraEmojis.lotionBottle,
  [QelVaginalDischarge.Watery]: LumetraEmojis.droplet,
  [QelVaginalDischarge.EggWhite]: LumetraEmojis.egg,
  [QelVaginalDischarge.Unusual]: LumetraEmojis.questionMark,
};

/**
 * A new emotion takes the next free number, 14, wherever it should appear. Inserting it in the
 * middle and shifting the rest would give existing logs another meaning.
 */
export enum QelEmotion {
  Happy = 0,
  Sad = 1,
  Depressed = 2,
  Tired = 3,
  MoodSwings = 4,
  Stressed = 5,
  Horny = 6,
  Energetic = 7,
  Intolerant = 8,
  Angry = 9,
  Excited = 10,
  Calm = 11,
  MixedFeelings = 12,
  Nervous = 13,
}

export const QelEmotionIcon: OptionIcons<QelEmotion> = {
  [QelEmotion.Happy]: LumetraEmojis.rainbow,
  [QelEmotion.Sad]: LumetraEmojis.cloudWithRain,
  [QelEmotion.Depressed]: LumetraEmojis.wiltedFlower,
  [QelEmotion.Tired]: LumetraEmojis.zzz,
  [QelEmotion.MoodSwings]: LumetraEmojis.waterWave,
  [QelEmotion.Stressed]: LumetraEmojis.skull,
  [QelEmotion.Horny]: LumetraEmojis.heartOnFire,
  [QelEmotion.Energetic]: LumetraEmojis.rocket,
  [QelEmotion.Intolerant]: LumetraEmojis.bomb,
  [QelEmotion.Angry]: LumetraEmojis.collision,
  [QelEmotion.Excited]: LumetraEmojis.smileysStarEyes,
  [QelEmotion.Calm]: LumetraEmojis.peopleAndActivityLotusPosition,
  [QelEmotion.MixedFeelings]: LumetraEmojis.objectAndSymbolsHalfMoon,
  [QelEmotion.Nervous]: LumetraEmojis.smileysConfused,
};

/**
 * The checkbox tab turns these numbers into strings for the draft and back again, so Headache
 * travels as "8" and is compared as 8.
 */
export enum QelSymptoms {
  Cramps = 0,
  BreastTenderness = 1,
  BackPain = 2,
  BadSkin = 3,
  Constipation = 4,
  Bloating = 5,
  Nausea = 6,
  Diarrhea = 7,
  Headache = 8,
  Cravings = 9,
  MorningSickness = 10,
  Fatigue = 11,
  Hearthburn = 12,
  Swelling = 13,
  IncreasedUrination = 14,
}

/**
 * The constant's name is spelled differently from its enum `QelSymptoms`; importers have to use it
 * as it stands.
 */
export const QelSymtomsIcon: OptionIcons<QelSymptoms> = {
  [QelSymptoms.Cramps]: LumetraEmojis.highVoltage,
  [QelSymptoms.BreastTenderness]: LumetraEmojis.angerSymbol,
  [QelSymptoms.BackPain]: LumetraEmojis.bed,
  [QelSymptoms.BadSkin]: LumetraEmojis.mirror,
  [QelSymptoms.Constipation]: LumetraEmojis.noEntry,
  [QelSymptoms.Bloating]: LumetraEmojis.balloon,
  [QelSymptoms.Nausea]: LumetraEmojis.nause,
  [QelSymptoms.Diarrhea]: LumetraEmojis.toiletPaper,
  [QelSymptoms.Headache]: LumetraEmojis.faceWithHeadBandage,
  [QelSymptoms.Cravings]: LumetraEmojis.chocolateBar,
  [QelSymptoms.MorningSickness]: LumetraEmojis.smileysVomiting,
  [QelSymptoms.Fatigue]: LumetraEmojis.anxiousFaceWithSweat,
  [QelSymptoms.Hearthburn]: LumetraEmojis.fire,
  [QelSymptoms.Swelling]: LumetraEmojis.peopleAndActivityFoot,
  [QelSymptoms.IncreasedUrination]: LumetraEmojis.objectAndSymbolsToilet,
};

/**
 * The middleware names only Masturbation and NoSex. Another member, say 4, would fall under its
 * general rule: ticking it removes NoSex, and ticking NoSex removes it.
 */
export enum QelSex {
  Protected = 0,
  Unprotected = 1,
  Masturbation = 2,
  NoSex = 3,
}

export const QelSexIcon: OptionIcons<QelSex> = {
  [QelSex.Protected]: LumetraEmojis.objectAndSymbolsUmbrella,
  [QelSex.Unprotected]: LumetraEmojis.objectAndSymbolsClosedUmbrella,
  [QelSex.Masturbation]: LumetraEmojis.peopleAndActivityWavingHand,
  [QelSex.NoSex]: LumetraEmojis.animalsAndNatureSpiderWeb,
};

/**
 * DidNotTakeTest is an answer that gets logged like the others. It differs from having no log for
 * the day.
 */
export enum QelOvulationTest {
  TestPositive = 0,
  TestNegative = 1,
  OvulatingMyMethod = 2,
  DidNotTakeTest = 3,
}

export const QelOvulationTestIcon: OptionIcons<QelOvulationTest> = {
  [QelOvulationTest.TestPositive]: LumetraEmojis.thumbsUp,
  [QelOvulationTest.TestNegative]: LumetraEmojis.peopleAndActivityThumbsDown,
  [QelOvulationTest.OvulatingMyMethod]: LumetraEmojis.peopleAndActivityWomanRaisingHand,
  [QelOvulationTest.DidNotTakeTest]: LumetraEmojis.prohibited,
};

export enum QelPills {
  Taken = 0,
  Missed = 1,
  Late = 2,
  DoubleDose = 3,
  NoPillDay = 4,
  EmergencyContraceptives = 5,
}

/**
 * NoPillDay shares its emoji with Constipation, and Missed shares one with Nervous, so changing an
 * entry in `LumetraEmojis` can affect several questions.
 */
export const QelPillsIcon: OptionIcons<QelPills> = {
  [QelPills.Taken]: LumetraEmojis.thumbsUp,
  [QelPills.Missed]: LumetraEmojis.smileysConfused,
  [QelPills.Late]: LumetraEmojis.objectsAndSymbolsClock,
  [QelPills.DoubleDose]: LumetraEmojis.peopleAndActivityVictory,
  [QelPills.NoPillDay]: LumetraEmojis.noEntry,
  [QelPills.EmergencyContraceptives]: LumetraEmojis.objectAndSymbolsDoubleExclamation,
};

export enum QelPregnancyPerks {
  PregnancyGlow = 0,
  BabyKicks = 1,
  Bonding = 2,
  Contractions = 3,
  MothersInstinct = 4,
  Nesting = 5,
  VividDreams = 6,
}

export const QelPregnancyPerksIcon: OptionIcons<QelPregnancyPerks> = {
  [QelPregnancyPerks.PregnancyGlow]: LumetraEmojis.sparkles,
  [QelPregnancyPerks.BabyKicks]: LumetraEmojis.objectAndSymbolsFootprints,
  [QelPregnancyPerks.Bonding]: LumetraEmojis.pregnantWoman,
  [QelPregnancyPerks.Contractions]: LumetraEmojis.objectAndSymbolsHourglass,
  [QelPregnancyPerks.MothersInstinct]: LumetraEmojis.animalsAndNatureBear,
  [QelPregnancyPerks.Nesting]: LumetraEmojis.animalsAndNatureNest,
  [QelPregnancyPerks.VividDreams]: LumetraEmojis.objectAndSymbolsThoughtBalloon,
};

/**
 * Has labels but no icon map in this folder, and `SupplementsLoggingTab` passes none.
 */
export enum QelSupplements {
  Multivitamin = 0,
  FolicAcid = 1,
  Zinc = 2,
  Iron = 3,
  Calcium = 4,
  VitaminD = 5,
  PrenatalVitamins = 6,
  Omega3 = 7,
}

/** Never stored: it only gives a note its picture in the summary. */
export enum QelNotes {
  ActiveNote = 0,
}

export const QelNotesIcon: OptionIcons<QelNotes> = {
  [QelNotes.ActiveNote]: LumetraEmojis.objectAndSymbolsNote,
};
