export { CAN_RATE, config, RATE_US_ENTRY_KEY, type RateUsEntry, rateUsModalRef } from './rateUs';
export { RateUsModal } from './RateUsModal';
