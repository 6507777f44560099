import { LumetraText, scaleWidth } from '@orlenta/lumetra';
import { Image } from 'expo-image';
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

const names = Object.keys(pictures) as (keyof typeof pictures)[];

/** Every picture as wide as a screen, then every small one in its own size. */
export default function Pictures() {
  return (
    <View style={styles.page}>
      {names.map((name) => (
        <View key={name}>
          <LumetraText variant="footnote2Regular">{name}</LumetraText>
          <Image source={pictures[name]} style={[styles.picture, { aspectRatio: proportions[name] }]} />
        </View>
      ))}
      <View style={styles.row}>
        {Object.entries(illustrations).map(([name, Illustration]) => (
          <View key={name}>
            <Illustration />
            <LumetraText variant="footnote2Regular">{name}</LumetraText>
          </View>
        ))}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { gap: scaleWidth(16), backgroundColor: '#F5F7F9' },
  picture: { width: scaleWidth(375) },
  row: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'flex-end', gap: scaleWidth(12) },
});
