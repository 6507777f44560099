export { default as PersonalSummaryBadge } from '#/assets/illustrations/PersonalSummaryBadge';

export { default as IntroIllustrator } from '../IntroIllustrator';
