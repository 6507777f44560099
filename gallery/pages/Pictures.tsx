/*
 * Lays out a gallery page in three runs: the mascot sheet, the entries of the pictures table, then
 * a wrapping row of SVG components. Both lists are built from the keys of a table, so an entry
 * added to pictures or to AppIllustrations appears without a change to the JSX. The key doubles as
 * React key and section title.
 */
import { scaleWidth } from '@orlenta/lumetra';
import { Image } from '@orlenta/platform';
import type { ComponentType } from 'react';
import { StyleSheet, View } from 'react-native';
import type { SvgProps } from 'react-native-svg';

import * as AppIllustrations from '#/assets/illustrations/AppIllustrations';
import BadMood from '#/assets/illustrations/BadMood';
import EmptyState from '#/assets/illustrations/EmptyState';
import GoodMood from '#/assets/illustrations/GoodMood';
import GreatMood from '#/assets/illustrations/GreatMood';
import NotGreatMood from '#/assets/illustrations/NotGreatMood';
import OkayMood from '#/assets/illustrations/OkayMood';
import PersonalSummaryBadge from '#/assets/illustrations/PersonalSummaryBadge';
import SelectionItemCheck from '#/assets/illustrations/SelectionItemCheck';
import SvgLeftLeaf from '#/assets/illustrations/SvgLeftLeaf';
import SvgRightLeaf from '#/assets/illustrations/SvgRightLeaf';
import { pictures, proportions } from '#/assets/pictures';

import { Page } from '../parts/Page';
import { Section } from '../parts/Section';
import mascotSheet from '../parts/mascotSheet.svg';

/**
 * The spread comes first, so a name listed below it would replace an AppIllustrations export of
 * the same name. Insertion order is also display order.
 */
const illustrations: Record<string, ComponentType<SvgProps>> = {
  ...AppIllustrations,
  GreatMood,
  GoodMood,
  OkayMood,
  NotGreatMood,
  BadMood,
  EmptyState,
  SvgLeftLeaf,
  SvgRightLeaf,
  PersonalSummaryBadge,
  SelectionItemCheck,
};

/**
 * Object.keys is typed as string[]; the cast lets each name index both pictures and proportions.
 */
const names = Object.keys(pictures) as (keyof typeof pictures)[];

/** The mascot, every picture as wide as a screen, and every small one in its own size. */
export default function Pictures() {
  return (
    <Page>
      <Image source={mascotSheet} style={styles.sheet} />
      {names.map((name) => (
        <Section key={name} title={name}>
          <Image source={pictures[name]} style={[styles.picture, { aspectRatio: proportions[name] }]} />
        </Section>
      ))}
      <View style={styles.row}>
        {Object.entries(illustrations).map(([name, Illustration]) => (
          <Section key={name} title={name}>
            <Illustration />
          </Section>
        ))}
      </View>
    </Page>
  );
}

/**
 * Only widths are set and aspectRatio derives the heights: the sheet is 343 × 1010 / 780, about
 * 444 units high before scaling. A picture spans 375 = 343 + 2 × 16, so the start margin of -16
 * leaves an equal overhang on both sides of a 343-wide column.
 */
const styles = StyleSheet.create({
  sheet: { width: scaleWidth(343), aspectRatio: 780 / 1010 },
  picture: { width: scaleWidth(375), marginStart: scaleWidth(-16) },
  row: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'flex-end', gap: scaleWidth(12) },
});
