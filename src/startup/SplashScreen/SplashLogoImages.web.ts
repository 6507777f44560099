import orlentaIcon from './assets/OrlentaIcon.svg';
import orlentaText from './assets/OrlentaText.svg';

/** Browsers use the SVG files, which are a tenth of the size of the bitmaps. */
export const SplashLogoImages = { orlentaIcon, orlentaText };
