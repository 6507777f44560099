/*
 * Builds the row of small items at the foot of a journey card. `hasFooter` tells the card
 * beforehand whether there is anything to show; `JourneyFooter` then turns its optional values
 * into elements, drops the absent ones and joins the rest with separators.
 */
import { Image } from '@orlenta/platform';
import { Fragment } from 'react';
import { StyleSheet, View } from 'react-native';

import { LumetraText } from '../../../primitives';
import { useLumetraTheme } from '../../../provider';
import { scaleHeight, scaleWidth } from '../../../scaling';
import type { LumetraJourneyItemProps } from './types';

type Extras = Pick<LumetraJourneyItemProps, 'emojiUrl' | 'durationLabel' | 'appLogoUrl'>;

/**
 * An address counts unless it is null or undefined, a duration only if it is not empty. These
 * tests must match those in `JourneyFooter`, or a card would make room for an empty row or leave
 * out a filled one.
 */
export const hasFooter = ({ emojiUrl, durationLabel, appLogoUrl }: Extras): boolean =>
  emojiUrl != null || !!durationLabel || appLogoUrl != null;

function FooterItemVerticalSeperator() {
  const backgroundColor = useLumetraTheme().themeValueProvider.getColor(
    'journeyItemFooterVerticalSeperatorColor',
  );
  return <View style={[styles.separator, { backgroundColor }]} />;
}

/** Emoji, duration and app logo, with a separator between those that are present. */
export function JourneyFooter({ emojiUrl, durationLabel, appLogoUrl, height }: Extras & { height?: number }) {
  const picture = (uri?: string) =>
    uri != null && (
      <Image source={{ uri }} accessibilityLabel="" contentFit="contain" style={styles.picture} />
    );
  const duration = !!durationLabel && (
    <LumetraText variant="footnote2Regular" alignSelf="center" limitLargeScaling>
      {durationLabel}
    </LumetraText>
  );
  // Filtering comes before mapping, so `index` counts only present items. Without an emoji, the
  // duration gets index 0 and no separator, and the logo gets index 1 and one separator.
  return (
    <View style={[styles.footer, { height }]}>
      {[picture(emojiUrl), duration, picture(appLogoUrl)].filter(Boolean).map((item, index) => (
        <Fragment key={index}>
          {index > 0 && <FooterItemVerticalSeperator />}
          {item}
        </Fragment>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  footer: { flexDirection: 'row', alignItems: 'center' },
  picture: { width: scaleWidth(16), height: scaleWidth(16) },
  separator: { width: scaleWidth(1), height: scaleHeight(16), marginHorizontal: scaleWidth(8) },
});
