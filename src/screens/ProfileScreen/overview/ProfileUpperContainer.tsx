import { BADGE_PICTURES_PATH, type BadgeSummary } from '@orlenta/contract';
import {
  LumetraAchievementsRecord,
  LumetraProfileHeader,
  scaleWidth,
  useLocalization,
} from '@orlenta/lumetra';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { Screens } from '#/constants/AppConstantsIndex';
import { useQelNavigation } from '#/hooks';
import { localizeCount } from '#/localization/localizeCount';
import { badgePictureUrl } from '#/services/achievements/badgePictureUrl';

import { ProfileStreaksContainer } from '../streaks/ProfileStreaksContainer';
import { useProfileScreen } from '../useProfileScreen';
import { CreateAccountBanner } from './CreateAccountBanner';
import { ProgressCards } from './ProgressCards';

interface ProfileUpperContainerProps {
  /** Undefined while it is not known. */
  badgesData?: BadgeSummary;
  isAchievementsEnabled: boolean;
  children?: ReactNode;
}

/** The user, the row of badges, the statistics and the best streaks. */
export function ProfileUpperContainer({
  badgesData,
  isAchievementsEnabled,
  children,
}: ProfileUpperContainerProps) {
  const localization = useLocalization();
  const { localize } = localization;
  const navigation = useQelNavigation();
  const { userInfo } = useProfileScreen();

  function recordTitle(count: number) {
    if (count === 0) return localize('profileScreen_awards_isFalse_title_text');
    if (count === 1) return localize('profileScreen_awards_isTrue_isTrue_singular_title_text');
    return localizeCount('profileScreen_awards_isTrue_title_text', count, localization);
  }

  return (
    <View>
      <LumetraProfileHeader
        // Only who is known to be a guest is asked to create an account.
        isRegistered={userInfo.isRegistered !== false}
        userInfo={userInfo}
        onSettingsButtonPress={() => navigation.navigate(Screens.SETTINGS)}
        customAccountBanner={
          <CreateAccountBanner
            onCreateAccountBannerPress={() =>
              navigation.navigate(Screens.AUTH, { returnScreen: Screens.PROFILE })
            }
          />
        }
      />
      {isAchievementsEnabled && (
        <View style={styles.record}>
          {badgesData && (
            <LumetraAchievementsRecord
              title={recordTitle(badgesData.totalBadgeCount)}
              badges={badgesData.badges.map(({ earnedCount, image }) => ({
                hasBadge: earnedCount > 0,
                imageUrl: image,
              }))}
              totalBadgeCount={badgesData.totalBadgeCount}
              moreImageUrl={badgePictureUrl(`${BADGE_PICTURES_PATH}/More.png`)}
              onPress={() => navigation.navigate(Screens.ACHIEVEMENTS, { referrerScreen: Screens.PROFILE })}
            />
          )}
        </View>
      )}
      {children}
      <ProgressCards />
      <ProfileStreaksContainer />
    </View>
  );
}

const styles = StyleSheet.create({
  // Keeps the height of the badges while they load.
  record: { minHeight: scaleWidth(28), marginTop: scaleWidth(4), marginStart: scaleWidth(60) },
});
