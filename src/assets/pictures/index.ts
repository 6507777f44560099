// Written by drawing/draw.ts.
import busyStatement from './busyStatement.svg';
import dedicationStatement from './dedicationStatement.svg';
import greetingsBackground from './greetingsBackground.svg';
import onboardingHeader from './onboardingHeader.svg';
import onboardingPanorama from './onboardingPanorama.svg';
import personalSummaryBackgroundImage from './personalSummaryBackgroundImage.svg';
import procrastinationStatement from './procrastinationStatement.svg';
import productiveStatement from './productiveStatement.svg';
import routinesStatement from './routinesStatement.svg';
import tiredStatement from './tiredStatement.svg';
import welcomeBackground from './welcomeBackground.svg';

/** What an `Image` takes as its source. */
export const pictures = {
  busyStatement,
  dedicationStatement,
  greetingsBackground,
  onboardingHeader,
  onboardingPanorama,
  personalSummaryBackgroundImage,
  procrastinationStatement,
  productiveStatement,
  routinesStatement,
  tiredStatement,
  welcomeBackground,
};

/** Width divided by height. */
export const proportions: Record<keyof typeof pictures, number> = {
  busyStatement: 337 / 330,
  dedicationStatement: 337 / 330,
  greetingsBackground: 375 / 812,
  onboardingHeader: 375 / 364,
  onboardingPanorama: 4500 / 400,
  personalSummaryBackgroundImage: 375 / 812,
  procrastinationStatement: 337 / 330,
  productiveStatement: 337 / 330,
  routinesStatement: 337 / 330,
  tiredStatement: 337 / 330,
  welcomeBackground: 375 / 496,
};
