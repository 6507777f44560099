import { createCircularIcon, givenOpacity } from './createCircularIcon';
import { createBrandIcon, createIcon, createLineIcon } from './createIcon';
import { outlines } from './outlines';
import { withRTL } from './withRTL';

export {
  IcBadgeWithCheck,
  IcForbidden,
  IcInstagramColor,
  IcLetterVLogo,
  IcPms,
  IcVeloraLogo,
} from './exceptions';

export const IcAddToQueue = withRTL(createIcon(outlines.IcAddToQueue));
export const IcAndroidMono = createIcon(outlines.IcAndroidMono);
export const IcAnkle = createIcon(outlines.IcAnkle);
export const IcApple = createIcon(outlines.IcApple);
export const IcAppleColor = createIcon(outlines.IcApple);
export const IcArrowDown = createIcon(outlines.IcArrowDown);
export const IcArrowLeft = withRTL(createIcon(outlines.IcArrowLeft));
export const IcArrowRight = withRTL(createIcon(outlines.IcArrowRight));
export const IcArrowUp = createIcon(outlines.IcArrowUp);
export const IcBack = createIcon(outlines.IcBack);
export const IcBed = createIcon(outlines.IcBed);
export const IcBend1 = createIcon(outlines.IcBend1);
export const IcBend2 = createIcon(outlines.IcBend2);
export const IcBend3 = createIcon(outlines.IcBend3);
export const IcBody = createIcon(outlines.IcBody);
export const IcBookmarkActive = createIcon(outlines.IcBookmarkActive);
export const IcBookmarkInactive = createIcon(outlines.IcBookmarkInactive);
export const IcBooks = createIcon(outlines.IcBooks);
export const IcBowl = createIcon(outlines.IcBowl, { viewBox: '0 0 24 24' });
export const IcBreath = createIcon(outlines.IcBreath);
export const IcCalendar = createIcon(outlines.IcCalendar);
export const IcCalendar2 = createIcon(outlines.IcCalendar2);
export const IcCalendarWithStar = createIcon(outlines.IcCalendarWithStar);
export const IcCalories = createIcon(outlines.IcCalories);
export const IcChair = createIcon(outlines.IcChair, { viewBox: null });
export const IcChart = withRTL(createIcon(outlines.IcChart));
export const IcCheck = createIcon(outlines.IcCheck);
export const IcCheckBold = createLineIcon(['M4.2 10.4l3.9 3.9 7.7-8.3'], 2.4);
export const IcCheckStamp = createLineIcon(
  ['M16.6 8.6a6.8 6.8 0 1 1-3.4-4.6', 'M7.2 9.3l2.8 2.8 6.6-7'],
  1.5,
);
export const IcChevronDown = createIcon(outlines.IcChevronDown);
export const IcChevronLeft = withRTL(createIcon(outlines.IcChevronLeft));
export const IcChevronRight = withRTL(createIcon(outlines.IcChevronRight));
export const IcChevronUp = createIcon(outlines.IcChevronUp);
export const IcCircularArrowLeft = createCircularIcon(outlines.IcArrowLeft, { opacity: 1 });
export const IcCircularArrowRight = createCircularIcon(outlines.IcArrowRight, { opacity: 1 });
export const IcCircularBlood = createCircularIcon(outlines.IcCircularBlood, { width: 24 });
export const IcCircularBody = withRTL(createCircularIcon(outlines.IcBody));
export const IcCircularBookmarkActive = createCircularIcon(outlines.IcBookmarkActive);
export const IcCircularBookmarkInactive = createCircularIcon(outlines.IcBookmarkInactive);
export const IcCircularCalendar = createCircularIcon(outlines.IcCalendar, { opacity: 1 });
export const IcCircularCheck = createCircularIcon(outlines.IcCheck, { opacity: givenOpacity });
export const IcCircularChevronLeft = withRTL(createCircularIcon(outlines.IcChevronLeft));
export const IcCircularChevronRight = withRTL(createCircularIcon(outlines.IcChevronRight));
export const IcCircularClose = createCircularIcon(outlines.IcClose);
export const IcCircularCustomize = createCircularIcon(outlines.IcCustomize);
export const IcCircularDrag = createCircularIcon(outlines.IcDrag, { opacity: 1 });
export const IcCircularDuration = createCircularIcon(outlines.IcDuration);
export const IcCircularEdit = withRTL(createCircularIcon(outlines.IcEdit));
export const IcCircularHighChange = createCircularIcon(outlines.IcCircularHighChange, { width: 24 });
export const IcCircularMeal = createCircularIcon(outlines.IcCircularMeal, { color: '#EEF1F3' });
export const IcCircularMinus = createCircularIcon(outlines.IcMinus, { opacity: givenOpacity });
export const IcCircularMore = createCircularIcon(outlines.IcMore);
export const IcCircularPaper = withRTL(createCircularIcon(outlines.IcPaper));
export const IcCircularPlus = createCircularIcon(outlines.IcPlus, { opacity: givenOpacity });
export const IcCircularPmsFilled = createCircularIcon(outlines.IcCircularPmsFilled, { width: 24 });
export const IcCircularPreferences = createCircularIcon(outlines.IcPreferences);
export const IcCircularReload = createCircularIcon(outlines.IcReload, { opacity: 1 });
export const IcCircularRemove = createCircularIcon(outlines.IcRemove);
export const IcCircularSearch = withRTL(createCircularIcon(outlines.IcSearch));
export const IcCircularSecurity = createCircularIcon(outlines.IcSecurity, { opacity: 1 });
export const IcCircularSendInvite = createCircularIcon(outlines.IcSendInvite, { opacity: 1 });
export const IcCircularSettings = createCircularIcon(outlines.IcSettings);
export const IcCircularShare = createCircularIcon(outlines.IcShare);
export const IcCircularShoppingCart = createCircularIcon(outlines.IcCircularShoppingCart, {
  width: 24,
  opacity: 1,
  nonZero: [0],
});
export const IcCircularWater = createCircularIcon(outlines.IcWater);
export const IcClock = createIcon(outlines.IcClock);
export const IcClose = createIcon(outlines.IcClose);
export const IcCommunity = createIcon(outlines.IcCommunity);
export const IcConfident = createIcon(outlines.IcConfident);
export const IcConnectDevice = withRTL(createIcon(outlines.IcConnectDevice));
export const IcContact = createIcon(outlines.IcContact);
export const IcCopy = withRTL(createIcon(outlines.IcCopy));
export const IcCustomize = createIcon(outlines.IcCustomize);
export const IcCycle = createIcon(outlines.IcCycle);
export const IcDrag = createIcon(outlines.IcDrag);
export const IcDress = createIcon(outlines.IcDress);
export const IcDumbell = createIcon(outlines.IcDumbell, { viewBox: null });
export const IcDuration = createIcon(outlines.IcDuration);
export const IcEasy = createIcon(outlines.IcEasy);
export const IcEdit = withRTL(createIcon(outlines.IcEdit));
export const IcExercise = createIcon(outlines.IcExercise);
export const IcExplore = createIcon(outlines.IcExplore);
export const IcFacebook = createIcon(outlines.IcFacebook);
export const IcFacebookColor = createBrandIcon(outlines.IcFacebook, ['#0086FF']);
export const IcFaq = withRTL(createIcon(outlines.IcFaq));
export const IcFemale = createIcon(outlines.IcFemale);
export const IcFillColor = createLineIcon(
  [
    'M7.6 2.3l6 6-4.9 4.9a1.8 1.8 0 0 1-2.6 0L2.7 9.8a1.8 1.8 0 0 1 0-2.6zM5.8.9l1.8 1.4M2.2 8.5h11.2',
    'M15 10.7c.9 1.2 1.4 2 1.4 2.7a1.4 1.4 0 0 1-2.8 0c0-.7.5-1.5 1.4-2.7z',
  ],
  1.5,
  '0 0 18 17',
);
export const IcFilter = createIcon(outlines.IcFilter);
export const IcFireworks = createIcon(outlines.IcFireworks);
export const IcForkAndKnife = createIcon(outlines.IcForkAndKnife, { viewBox: '0 0 24 24' });
export const IcGoogle = createIcon(outlines.IcGoogle);
export const IcGoogleColor = createBrandIcon(outlines.IcGoogleColor, [
  '#FBBC05',
  '#EA4335',
  '#34A853',
  '#4285F4',
]);
export const IcGut = createIcon(outlines.IcGut, { viewBox: '0 0 16 16' });
export const IcHeartActive = createIcon(outlines.IcHeartActive);
export const IcHeartInactive = createIcon(outlines.IcHeartInactive);
export const IcHide = createIcon(outlines.IcHide);
export const IcHip = createIcon(outlines.IcHip);
export const IcHome = createIcon(outlines.IcHome);
export const IcInfo = createIcon(outlines.IcInfo);
export const IcInstagram = createIcon(outlines.IcInstagram);
export const IcJump = createIcon(outlines.IcJump);
export const IcJumpRope = createIcon(outlines.IcJumpRope, { viewBox: null });
export const IcKettlebell = createIcon(outlines.IcKettlebell);
export const IcKnee = createIcon(outlines.IcKnee);
export const IcLanguage = createIcon(outlines.IcLanguage);
export const IcLearningCenter = createIcon(outlines.IcLearningCenter);
export const IcLevel = createIcon(outlines.IcLevel);
export const IcList = createIcon(outlines.IcList, { nonZero: [0] });
export const IcLogin = createIcon(outlines.IcLogin);
export const IcLogout = createIcon(outlines.IcLogout);
export const IcMale = withRTL(createIcon(outlines.IcMale));
export const IcMembership = createIcon(outlines.IcMembership);
export const IcMinus = createIcon(outlines.IcMinus);
export const IcMirror = createIcon(outlines.IcMirror);
export const IcMonitor = createIcon(outlines.IcMonitor);
export const IcMood = createIcon(outlines.IcMood);
export const IcMore = createIcon(outlines.IcMore);
export const IcNoJump = createIcon(outlines.IcNoJump);
export const IcNoKettlebell = createIcon(outlines.IcNoKettlebell);
export const IcNonbinary = withRTL(createIcon(outlines.IcNonbinary));
export const IcNone = createIcon(outlines.IcNone);
export const IcNotification = createIcon(outlines.IcNotification);
export const IcPaper = withRTL(createIcon(outlines.IcPaper));
export const IcPhone = createIcon(outlines.IcPhone);
export const IcPhotoCamera = createIcon(outlines.IcPhotoCamera);
export const IcPhotoGallery = createIcon(outlines.IcPhotoGallery);
export const IcPlus = createIcon(outlines.IcPlus);
export const IcPreferences = createIcon(outlines.IcPreferences);
export const IcPremium = withRTL(createIcon(outlines.IcPremium));
export const IcProfile = createIcon(outlines.IcProfile);
export const IcProfile2 = createIcon(outlines.IcProfile2);
export const IcProgram = createIcon(outlines.IcProgram);
export const IcProgressDown = createIcon(outlines.IcProgressDown, { nonZero: [0] });
export const IcProgressUp = createIcon(outlines.IcProgressUp, { nonZero: [0] });
export const IcProud = createIcon(outlines.IcProud);
export const IcRateApp = withRTL(createIcon(outlines.IcRateApp));
export const IcReload = createIcon(outlines.IcReload);
export const IcRemove = createIcon(outlines.IcRemove);
export const IcResistanceBand = createIcon(outlines.IcResistanceBand, { viewBox: null });
export const IcRestore = createIcon(outlines.IcRestore);
export const IcRotate = withRTL(createIcon(outlines.IcRotate));
export const IcSad = createIcon(outlines.IcSad);
export const IcSearch = withRTL(createIcon(outlines.IcSearch));
export const IcSecurity = createIcon(outlines.IcSecurity);
export const IcSendInvite = withRTL(createIcon(outlines.IcSendInvite));
export const IcSettings = createIcon(outlines.IcSettings);
export const IcShare = createIcon(outlines.IcShare);
export const IcShoulder = createIcon(outlines.IcShoulder);
export const IcShow = createIcon(outlines.IcShow);
export const IcSmile = createIcon(outlines.IcSmile);
export const IcSort = createIcon(outlines.IcSort);
export const IcSpark = createIcon(outlines.IcSpark);
export const IcSparks = createIcon(outlines.IcSparks, { viewBox: '0 0 21 21' });
export const IcStand = createIcon(outlines.IcStand, { nonZero: [1] });
export const IcStar = createIcon(outlines.IcStar);
export const IcStarFilled = createIcon(outlines.IcStarFilled);
export const IcStats = withRTL(createIcon(outlines.IcStats));
export const IcSuccess = createIcon(outlines.IcSuccess);
export const IcSuitCase = createIcon(outlines.IcSuitCase);
export const IcSummer = createIcon(outlines.IcSummer, { nonZero: [0] });
export const IcSweaty = createIcon(outlines.IcSweaty, { nonZero: [2] });
export const IcTag = withRTL(createIcon(outlines.IcTag));
export const IcTimer = createIcon(outlines.IcTimer);
export const IcTwitter = createIcon(outlines.IcTwitter, { nonZero: [0] });
export const IcTwitterColor = createBrandIcon(outlines.IcTwitter, ['#26A1EF'], { nonZero: [0] });
export const IcUnlock = createIcon(outlines.IcUnlock);
export const IcUpload = createIcon(outlines.IcUpload);
export const IcVolumeActive = withRTL(createIcon(outlines.IcVolumeActive));
export const IcVolumeInactive = withRTL(createIcon(outlines.IcVolumeInactive));
export const IcWalk = createIcon(outlines.IcWalk, { nonZero: [1] });
export const IcWall = createIcon(outlines.IcWall, { viewBox: null });
export const IcWarning = createIcon(outlines.IcWarning);
export const IcWater = createIcon(outlines.IcWater);
export const IcWaterBottle = createIcon(outlines.IcWaterBottle, { viewBox: null });
export const IcWeight = withRTL(createIcon(outlines.IcWeight));
export const IcWhistle = createIcon(outlines.IcWhistle);
export const IcWrist = createIcon(outlines.IcWrist);
export const IcYogaMat = createIcon(outlines.IcYogaMat);
export const IcZenstones = createIcon(outlines.IcZenstones);
