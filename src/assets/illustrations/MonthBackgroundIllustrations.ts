import { lazyIllustration } from './lazyIllustration';

const scene = (backgroundColor: string, load: Parameters<typeof lazyIllustration>[2]) =>
  lazyIllustration(375, 244, load, backgroundColor);

export const JanuaryBackground = scene('#A4DFFB', () => import('./monthBackgrounds/JanuaryBackground'));
export const FebruaryBackground = scene('#FEEBF5', () => import('./monthBackgrounds/FebruaryBackground'));
export const MarchBackground = scene('#A4DFFB', () => import('./monthBackgrounds/MarchBackground'));
export const AprilBackground = scene('#D4F8BB', () => import('./monthBackgrounds/AprilBackground'));
export const MayBackground = scene('#DEF5CC', () => import('./monthBackgrounds/MayBackground'));
export const JuneBackground = scene('#A4DFFB', () => import('./monthBackgrounds/JuneBackground'));
export const JulyBackground = scene('#FFEDED', () => import('./monthBackgrounds/JulyBackground'));
export const AugustBackground = scene('#5FC9F6', () => import('./monthBackgrounds/AugustBackground'));
export const SeptemberBackground = scene('#FFDE66', () => import('./monthBackgrounds/SeptemberBackground'));
export const OctoberBackground = scene('#FFB64D', () => import('./monthBackgrounds/OctoberBackground'));
export const NovemberBackground = scene('#C1C9D4', () => import('./monthBackgrounds/NovemberBackground'));
export const DecemberBackground = scene('#D89BFF', () => import('./monthBackgrounds/DecemberBackground'));
