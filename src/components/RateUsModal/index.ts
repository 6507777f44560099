export { CAN_RATE, config, rateUsModalRef } from './rateUs';
export { RateUsModal } from './RateUsModal';
