import orlentaIcon from './assets/images/OrlentaIcon.webp';
import orlentaText from './assets/images/OrlentaText.webp';

export const SplashLogoImages = { orlentaIcon, orlentaText };
