import calvessa from '#/assets/pictures/calvessa.svg';
import miradel from '#/assets/pictures/miradel.svg';
import strondo from '#/assets/pictures/strondo.svg';
import tobrine from '#/assets/pictures/tobrine.svg';

export const PromotionAppIllustration = { tobrine, strondo, miradel, calvessa };
