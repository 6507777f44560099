import { createBrandIcon, createIcon } from './createIcon';
import { androidMono, apple, facebook, google, googleColor, instagram, twitter } from './outlines/brands';

export const IcAndroidMono = createIcon(androidMono);
export const IcApple = createIcon(apple);
export const IcAppleColor = createIcon(apple);
export const IcFacebook = createIcon(facebook);
export const IcFacebookColor = createBrandIcon(facebook, ['#0086FF']);
export const IcGoogle = createIcon(google);
export const IcGoogleColor = createBrandIcon(googleColor, ['#FBBC05', '#EA4335', '#34A853', '#4285F4']);
export const IcInstagram = createIcon(instagram);
export const IcTwitter = createIcon(twitter, { nonZero: [0] });
export const IcTwitterColor = createBrandIcon(twitter, ['#26A1EF'], { nonZero: [0] });
