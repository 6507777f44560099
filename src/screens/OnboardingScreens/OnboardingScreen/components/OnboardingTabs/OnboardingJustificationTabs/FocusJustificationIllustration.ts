import { lazyIllustration } from '#/assets/illustrations/lazyIllustration';

export default lazyIllustration(375, 376, () => import('#/assets/illustrations/onboarding/Focus'));
