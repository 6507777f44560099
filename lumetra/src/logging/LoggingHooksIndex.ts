export { useLoggingCtaButton } from './ctaButton/useLoggingCtaButton';
export { useLoggingNavigation, useLoggingRoute } from './screens/routes';
export { useLoggingSummaryData } from './screens/summary/useLoggingSummaryScreenData';
