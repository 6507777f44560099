import { LumetraColorPalette as palette, LumetraDefaultLightColors } from '@orlenta/lumetra';

const ownColors = {
  softIvory: 'rgba(254, 252, 248, 1)',
  transparentWhite: 'rgba(255, 255, 255, 0)',
  pureWhite: 'rgba(255, 255, 255, 1)',
  loggingMainScreenBackground: 'rgba(255, 255, 255, 0.85)',
  todayReflectionCardColor: 'rgba(68, 45, 169, 1)',
  habitInsertOrUpdateScreenBackgroundColor: 'rgba(255, 244, 229, 1)',
};

type OwnColors = typeof ownColors;

declare module '@orlenta/lumetra' {
  // eslint-disable-next-line @typescript-eslint/no-empty-object-type -- makes the app's colours known to `getColor`
  interface LumetraAppColors extends OwnColors {}
}

/** The design system's colours, with the app's overrides and additions. */
export const AppLightColors = {
  ...LumetraDefaultLightColors,
  ...ownColors,

  primaryColor: palette.globalUiCoolGray800,
  textColor: palette.globalUiCoolGray800,
  buttonSecondaryLoadingIndicatorColor: palette.globalUiCoolGray800,
  buttonSecondaryTitleColor: palette.globalUiCoolGray800,
  buttonSecondaryWhiteLoadingIndicatorColor: palette.globalUiCoolGray800,
  buttonSecondaryWhiteTitleColor: palette.globalUiCoolGray800,
  buttonTextOnlyTitleColor: palette.globalUiCoolGray800,
  buttonTextOnlyLoadingIndicatorColor: palette.globalUiCoolGray800,
  socialLoginButtonTitleColor: palette.globalUiCoolGray800,
  rulerSelectSelectedValueColor: palette.globalUiCoolGray800,
  clickableLabelDefaultTextColor: palette.globalUiCoolGray800,
  textInputColor: palette.globalUiCoolGray800,
  listItemRightIconDefaultColor: palette.globalUiCoolGray800,
  listItemLabelColor: palette.globalUiCoolGray800,
  iconDefaultColor: palette.globalUiCoolGray800,
  selectionListItemLeftIconActiveColor: palette.globalUiCoolGray800,
  selectionListItemLabelColor: palette.globalUiCoolGray800,
  swiperPaginationDotColor: palette.globalUiCoolGray800,
  navigationHeaderTitleColor: palette.globalUiCoolGray800,
  navigationBackButtonColor: palette.globalUiCoolGray800,
  dialogTitleTextColor: palette.globalUiCoolGray800,
  dialogDescriptionTextColor: palette.globalUiCoolGray800,
  textToggleActiveTitleColor: palette.globalUiCoolGray800,
  versionDetailModalTitleColor: palette.globalUiCoolGray800,
  versionDetailModalListItemTitleColor: palette.globalUiCoolGray800,

  secondaryColor: palette.blossomSecondary800,
  rulerSelectIndicatorColor: palette.blossomSecondary800,

  tertiaryColor: palette.blossomTertiary800,
  weightChartStrokeColor: palette.blossomTertiary800,

  buttonPrimaryDefaultBackgroundColor: palette.habitActionDefault,

  buttonPrimaryTapBackgroundColor: palette.habitActionTap,

  buttonPrimaryTitleColor: palette.white,
  buttonPrimaryLoadingIndicatorColor: palette.white,

  buttonTextOnlyTapBackgroundColor: palette.globalUiCoolGray50,

  buttonErrorDefaultBackgroundColor: palette.globalUiSystemError,

  iconDefaultFillColor: palette.globalUiCoolGray25,
  toggleThumbColor: palette.globalUiCoolGray25,
  achievementSectionBackgroundColor: palette.globalUiCoolGray25,

  toggleActiveBackgroundColor: palette.habitGreen100,
  selectionListItemRadioButtonActiveColor: palette.habitGreen100,
  selectionListItemCheckedColor: palette.habitGreen100,
  miniBarChartSeeAllTextColor: palette.habitGreen100,
  showAllButtonTextColor: palette.habitGreen100,
  badgeRecordTextColor: palette.habitGreen100,

  toggleInactiveBackgroundColor: palette.globalUiCoolGray200,

  badgeDateTextColor: palette.globalUiCoolGray300,

  storyCardBackgroundColor: palette.habitYellow40,

  storyCardDisabledGradientColor: palette.habitOrange40,
};
