import { createCircularIcon } from './createCircularIcon';
import { createIcon, createLineIcon } from './createIcon';
import {
  bed,
  blood,
  books,
  bowl,
  calories,
  chair,
  confident,
  dress,
  dumbell,
  fireworks,
  forkAndKnife,
  gut,
  highChange,
  jumpRope,
  kettlebell,
  level,
  meal,
  membership,
  mirror,
  monitor,
  noKettlebell,
  phone,
  photoCamera,
  photoGallery,
  pms,
  pmsFilled,
  premium,
  program,
  rateApp,
  resistanceBand,
  shoppingCart,
  spark,
  sparks,
  suitCase,
  summer,
  tag,
  wall,
  water,
  waterBottle,
  weight,
  whistle,
  yogaMat,
  zenstones,
} from './outlines/things';
import { withRTL } from './withRTL';

export const IcBed = createIcon(bed);
export const IcBooks = createIcon(books);
export const IcBowl = createIcon(bowl, { viewBox: '0 0 24 24' });
export const IcCalories = createIcon(calories);
export const IcChair = createIcon(chair, { viewBox: null });
export const IcCircularBlood = createCircularIcon(blood, { width: 24 });
export const IcCircularHighChange = createCircularIcon(highChange, { width: 24 });
export const IcCircularMeal = createCircularIcon(meal, { color: '#EEF1F3' });
export const IcCircularPmsFilled = createCircularIcon(pmsFilled, { width: 24 });
export const IcCircularShoppingCart = createCircularIcon(shoppingCart, {
  width: 24,
  opacity: 1,
  nonZero: [0],
});
export const IcCircularWater = createCircularIcon(water);
export const IcConfident = createIcon(confident);
export const IcDress = createIcon(dress);
export const IcDumbell = createIcon(dumbell, { viewBox: null });
export const IcFillColor = createLineIcon(
  [
    'M7.6 2.3l6 6-4.9 4.9a1.8 1.8 0 0 1-2.6 0L2.7 9.8a1.8 1.8 0 0 1 0-2.6zM5.8.9l1.8 1.4M2.2 8.5h11.2',
    'M15 10.7c.9 1.2 1.4 2 1.4 2.7a1.4 1.4 0 0 1-2.8 0c0-.7.5-1.5 1.4-2.7z',
  ],
  1.5,
  '0 0 18 17',
);
export const IcFireworks = createIcon(fireworks);
export const IcForkAndKnife = createIcon(forkAndKnife, { viewBox: '0 0 24 24' });
export const IcGut = createIcon(gut, { viewBox: '0 0 16 16' });
export const IcJumpRope = createIcon(jumpRope, { viewBox: null });
export const IcKettlebell = createIcon(kettlebell);
export const IcLevel = createIcon(level);
export const IcMembership = createIcon(membership);
export const IcMirror = createIcon(mirror);
export const IcMonitor = createIcon(monitor);
export const IcNoKettlebell = createIcon(noKettlebell);
export const IcPhone = createIcon(phone);
export const IcPhotoCamera = createIcon(photoCamera);
export const IcPhotoGallery = createIcon(photoGallery);
export const IcPms = createIcon(pms, { viewBox: '0 0 24 24', takesEmptyColor: true });
export const IcPremium = withRTL(createIcon(premium));
export const IcProgram = createIcon(program);
export const IcRateApp = withRTL(createIcon(rateApp));
export const IcResistanceBand = createIcon(resistanceBand, { viewBox: null });
export const IcSpark = createIcon(spark);
export const IcSparks = createIcon(sparks, { viewBox: '0 0 21 21' });
export const IcSuitCase = createIcon(suitCase);
export const IcSummer = createIcon(summer, { nonZero: [0] });
export const IcTag = withRTL(createIcon(tag));
export const IcWall = createIcon(wall, { viewBox: null });
export const IcWater = createIcon(water);
export const IcWaterBottle = createIcon(waterBottle, { viewBox: null });
export const IcWeight = withRTL(createIcon(weight));
export const IcWhistle = createIcon(whistle);
export const IcYogaMat = createIcon(yogaMat);
export const IcZenstones = createIcon(zenstones);
