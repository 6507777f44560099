import { useEffect, useEffectEvent, useState } from 'react';
import { ScrollView, StyleSheet } from 'react-native';

import { useScreenBottomDistance } from '../../../hooks';
import { scaleWidth } from '../../../scaling';
import type { IAchievementItem, IAchievementSection } from '../types';
import { AchievementsSection } from './AchievementsSection';

export interface LumetraAchievementsProps {
  sections: IAchievementSection[];
  /** Shows how many badges of each section are earned. */
  rateTextVisible?: boolean;
  onAchievementPress?: (id: IAchievementItem['id']) => void;
  /** Every picture of the first two sections has loaded or failed. Never called while they hold no badge. */
  onBadgesLoaded?: () => void;
}

/** As many as fit the screen. */
const AWAITED_SECTIONS = 2;

/** All badges, in sections of three tiles a row. */
export function LumetraAchievements({ sections, onBadgesLoaded, ...sectionProps }: LumetraAchievementsProps) {
  const paddingBottom = useScreenBottomDistance();
  const [loadedIds, setLoadedIds] = useState<IAchievementItem['id'][]>([]);
  const awaited = sections.slice(0, AWAITED_SECTIONS).flatMap(({ badges }) => badges);
  const areLoaded =
    awaited.length > 0 && awaited.every(({ id, imageUrl }) => !imageUrl || loadedIds.includes(id));

  const report = useEffectEvent(() => onBadgesLoaded?.());
  useEffect(() => {
    if (areLoaded) report();
  }, [areLoaded]);

  return (
    <ScrollView
      showsVerticalScrollIndicator={false}
      contentContainerStyle={[styles.content, { paddingBottom }]}
    >
      {sections.map((section, index) => (
        <AchievementsSection
          key={index}
          {...section}
          {...sectionProps}
          onImageLoaded={index < AWAITED_SECTIONS ? (id) => setLoadedIds((ids) => [...ids, id]) : undefined}
        />
      ))}
    </ScrollView>
  );
}

const styles = StyleSheet.create({ content: { padding: scaleWidth(24), gap: scaleWidth(28) } });
