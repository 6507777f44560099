import orlentaIcon from './assets/OrlentaIcon.svg';
import orlentaText from './assets/OrlentaText.svg';

/** A browser draws the drawings themselves, which are a tenth of the size. */
export const SplashLogoImages = { orlentaIcon, orlentaText };
