import { lazyIllustration } from './lazyIllustration';

const strip = (backgroundColor: string, load: Parameters<typeof lazyIllustration>[2]) =>
  lazyIllustration(375, 72, load, backgroundColor);

export const January = strip('#A4DFFB', () => import('./months/January'));
export const February = strip('#FEEBF5', () => import('./months/February'));
export const March = strip('#A4DFFB', () => import('./months/March'));
export const April = strip('#BCEB9A', () => import('./months/April'));
export const May = strip('#DEF5CC', () => import('./months/May'));
export const June = strip('#A4DFFB', () => import('./months/June'));
export const July = strip('#FFEDED', () => import('./months/July'));
export const August = strip('#5FC9F6', () => import('./months/August'));
export const September = strip('#FFDE66', () => import('./months/September'));
export const October = strip('#FFB64D', () => import('./months/October'));
export const November = strip('#C1C9D4', () => import('./months/November'));
export const December = strip('#D89BFF', () => import('./months/December'));
