// Written by scripts/drawing/draw.ts.
import HabitBlurryBackground from './HabitBlurryBackground.webp';
import busyStatement from './busyStatement.svg';
import dedicationStatement from './dedicationStatement.svg';
import grayBackground from './grayBackground.svg';
import greetingsBackground from './greetingsBackground.svg';
import headerBackground from './headerBackground.svg';
import headerBackgroundBlurred from './headerBackgroundBlurred.webp';
import headerBackgroundBlurredForIOS from './headerBackgroundBlurredForIOS.webp';
import headerBackgroundForIOS from './headerBackgroundForIOS.svg';
import maintenanceBackground from './maintenanceBackground.webp';
import personalSummaryBackgroundImage from './personalSummaryBackgroundImage.svg';
import procrastinationStatement from './procrastinationStatement.svg';
import productiveStatement from './productiveStatement.svg';
import purpleBackground from './purpleBackground.svg';
import routinesStatement from './routinesStatement.svg';
import tiredStatement from './tiredStatement.svg';
import welcomeBackground from './welcomeBackground.svg';
import yellowBackground from './yellowBackground.svg';

/** What an `Image` takes as its source. */
export const pictures = {
  HabitBlurryBackground,
  busyStatement,
  dedicationStatement,
  grayBackground,
  greetingsBackground,
  headerBackground,
  headerBackgroundBlurred,
  headerBackgroundBlurredForIOS,
  headerBackgroundForIOS,
  maintenanceBackground,
  personalSummaryBackgroundImage,
  procrastinationStatement,
  productiveStatement,
  purpleBackground,
  routinesStatement,
  tiredStatement,
  welcomeBackground,
  yellowBackground,
};

/** Width divided by height. */
export const proportions: Record<keyof typeof pictures, number> = {
  HabitBlurryBackground: 375 / 278,
  busyStatement: 337 / 330,
  dedicationStatement: 337 / 330,
  grayBackground: 145 / 142,
  greetingsBackground: 375 / 812,
  headerBackground: 375 / 364,
  headerBackgroundBlurred: 375 / 364,
  headerBackgroundBlurredForIOS: 4500 / 400,
  headerBackgroundForIOS: 4500 / 400,
  maintenanceBackground: 375 / 812,
  personalSummaryBackgroundImage: 375 / 812,
  procrastinationStatement: 337 / 330,
  productiveStatement: 337 / 330,
  purpleBackground: 145 / 142,
  routinesStatement: 337 / 330,
  tiredStatement: 337 / 330,
  welcomeBackground: 375 / 496,
  yellowBackground: 145 / 142,
};
