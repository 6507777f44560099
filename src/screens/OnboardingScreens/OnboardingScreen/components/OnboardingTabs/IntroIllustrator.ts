import { lazyIllustration } from '#/assets/illustrations/lazyIllustration';

export default lazyIllustration(261, 219, () => import('#/assets/illustrations/onboarding/Intro'));
