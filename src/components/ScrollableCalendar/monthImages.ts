import * as Backgrounds from '#/assets/illustrations/MonthBackgroundIllustrations';
import * as Headers from '#/assets/illustrations/MonthHeaderIllustrations';

/** By month number, 375 by 72. */
export const MONTH_IMAGE = [
  Headers.January,
  Headers.February,
  Headers.March,
  Headers.April,
  Headers.May,
  Headers.June,
  Headers.July,
  Headers.August,
  Headers.September,
  Headers.October,
  Headers.November,
  Headers.December,
];

/** By month number, 375 by 244. */
export const MONTH_BACKGROUND_IMAGE = [
  Backgrounds.JanuaryBackground,
  Backgrounds.FebruaryBackground,
  Backgrounds.MarchBackground,
  Backgrounds.AprilBackground,
  Backgrounds.MayBackground,
  Backgrounds.JuneBackground,
  Backgrounds.JulyBackground,
  Backgrounds.AugustBackground,
  Backgrounds.SeptemberBackground,
  Backgrounds.OctoberBackground,
  Backgrounds.NovemberBackground,
  Backgrounds.DecemberBackground,
];
