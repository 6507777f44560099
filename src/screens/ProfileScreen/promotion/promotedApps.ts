import { DotEnv } from '#/config/DotEnv';

import { PromotionAppIllustration } from './PromotionAppIllustration';
import type { PromotionAppItemProps } from './PromotionAppItem';

const APPS: PromotionAppItemProps[] = [
  {
    appName: 'Tobrine',
    image: PromotionAppIllustration.tobrine,
    titleKey: 'profilescreen_promotionApp_nutritionapp_title_text',
    descriptionKey: 'profilescreen_promotionApp_nutritionapp_description',
    deepLinkUrl: DotEnv.TOBRINE_APP_LINK,
    oneLinkUrl: DotEnv.TOBRINE_STORE_URL,
  },
  {
    appName: 'Strondo',
    image: PromotionAppIllustration.strondo,
    titleKey: 'profilescreen_promotionApp_strondo_title_text',
    descriptionKey: 'profilescreen_promotionApp_strondo_text',
    deepLinkUrl: DotEnv.STRONDO_APP_LINK,
    oneLinkUrl: DotEnv.STRONDO_STORE_URL,
  },
  {
    appName: 'Miradel',
    image: PromotionAppIllustration.miradel,
    titleKey: 'profilescreen_promotionApp_miradel_title_text',
    descriptionKey: 'profilescreen_promotionApp_periodapp_description_text',
    deepLinkUrl: DotEnv.MIRADEL_APP_LINK,
    oneLinkUrl: DotEnv.MIRADEL_STORE_URL,
  },
  {
    appName: 'Calvessa',
    image: PromotionAppIllustration.calvessa,
    titleKey: 'profilescreen_promotionApp_heartapp_title_text',
    descriptionKey: 'profilescreen_promotionApp_heartapp_description_text',
    deepLinkUrl: DotEnv.CALVESSA_APP_LINK,
    oneLinkUrl: DotEnv.CALVESSA_STORE_URL,
  },
];

/** The maker's other apps, as far as the build names their store pages. */
export const PROMOTED_APPS = APPS.filter(({ oneLinkUrl }) => oneLinkUrl !== '');
