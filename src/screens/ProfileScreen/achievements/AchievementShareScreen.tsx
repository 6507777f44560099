import {
  AwaitableAlert,
  LumetraAchievementShareItem,
  LumetraShare,
  LumetraShareMethod,
  LumetraStatusBar,
  useLocalization,
} from '@orlenta/lumetra';
import { copyText } from '@orlenta/platform';
import { useState } from 'react';

import { DotEnv } from '#/config/DotEnv';
import { Events } from '#/constants/events';
import { useFailureMessage, useGoBackIf, useQelNavigation, useQelRoute } from '#/hooks';
import { type BadgeItem, isBadgeItem } from '#/services/achievements/BadgeItem';
import { logEvent } from '#/services/events/logEvent';
import { resolveService } from '#/services/serviceLocator';
import { pictureLoad } from '#/utilities/pictureLoad';

import { TwitterBadgeSharer } from './TwitterBadgeSharer';

const { FACEBOOK, INSTAGRAM_STORIES, TWITTER, OTHER } = LumetraShareMethod;

const ALERT_TEXTS = {
  [FACEBOOK]: 'badgeShareScreen_nativeShare_description_text',
  [INSTAGRAM_STORIES]: 'badgeShareScreen_popUp_description_text',
  [OTHER]: 'badgeShareScreen_nativeShare_opt2_description_text',
} as const;

export default function AchievementShareScreen() {
  const badge = useQelRoute<'ACHIEVEMENT_SHARE'>().params?.badgeData;
  useGoBackIf(!isBadgeItem(badge));
  return isBadgeItem(badge) && <BadgeShare key={badge.id} badge={badge} />;
}

function BadgeShare({ badge }: { badge: BadgeItem }) {
  const { localize } = useLocalization();
  const navigation = useQelNavigation();
  const showFailure = useFailureMessage();
  const [picture] = useState(pictureLoad);

  async function explain(method: keyof typeof ALERT_TEXTS) {
    if (method !== INSTAGRAM_STORIES) void copyText(localize('badgeShareScreen_socialCaption_text'));
    await AwaitableAlert(localize('badgeShareScreen_popUp_title_text'), localize(ALERT_TEXTS[method]), [
      { text: localize('badgeShareScreen_ctaButton_text') },
    ]).catch((error: unknown) =>
      resolveService('ICrashlyticsService').recordError(error, 'NativeTobrineSharer.share'),
    );
  }

  async function beforeShare(method: LumetraShareMethod) {
    if (method !== TWITTER) await explain(method);
    if (badge.detailImage) await picture.wait();
  }

  return (
    <>
      <LumetraStatusBar barStyle="light-content" />
      <LumetraShare
        headerTitle={localize('badgeShareScreen_topBar_text')}
        viewShot={
          <LumetraAchievementShareItem
            imageUrl={badge.detailImage}
            title={badge.badgeName}
            subtitle={badge.badgeDescription}
            backgroundColor={badge.shareColor ?? 'white'}
            onImageLoaded={picture.onLoaded}
          />
        }
        backgroundColor={badge.shareColor}
        facebookAppId={DotEnv.FACEBOOK_APP_ID}
        sharers={{ twitter: new TwitterBadgeSharer() }}
        onBeforeShare={beforeShare}
        onShare={(smPlatform) =>
          logEvent(Events.BADGE_SHARED, { smPlatform, badgeType: badge.badgeNameEnglish ?? '' })
        }
        onCaptureFailure={() => showFailure()}
        onClose={() => navigation.goBack()}
      />
    </>
  );
}
