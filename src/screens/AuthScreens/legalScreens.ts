export { PrivacyWebViewScreen, TermsWebViewScreen } from '@orlenta/lumetra';
