import { LumetraSwiper, scaleHeight, scaleWidth, useLocalization } from '@orlenta/lumetra';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { CheckboxItem } from '#/components/CheckboxItem';
import type { ReflectionTag } from '#/screens/CalendarScreen/reflection/ReflectionTag';

import { tagPages, toggleTagSelection } from './tagPages';

interface TagCarouselProps {
  data: readonly ReflectionTag[];
  /** Of a selected chip. */
  color?: string;
  /** Followed until the first press, since a slow load can still bring them. */
  initialSelectedTags?: readonly string[];
  /** Called after every press, with the ids in the order of picking. */
  onSelectionChange: (ids: readonly string[]) => void;
}

/** Pages of chips, of which three can be picked. The swiper runs in reading order by itself. */
export function TagCarousel({ data, color, initialSelectedTags = [], onSelectionChange }: TagCarouselProps) {
  const { localize } = useLocalization();
  const [picked, setPicked] = useState<readonly string[]>();
  // A stored tag that has no chip could never be deselected.
  const selected = picked ?? initialSelectedTags.filter((id) => data.some((tag) => tag.id === id));

  const toggle = (id: string) => {
    const ids = toggleTagSelection(selected, id);
    setPicked(ids);
    onSelectionChange(ids);
  };
  const renderRow = (tags: ReflectionTag[]) => (
    <View style={styles.row}>
      {tags.map(({ id, textKey, emoji }) => (
        <View key={id} style={styles.tag}>
          <CheckboxItem
            text={localize(textKey)}
            emoji={emoji}
            active={selected.includes(id)}
            activeBgColor={color}
            onPress={() => toggle(id)}
          />
        </View>
      ))}
    </View>
  );

  return (
    <LumetraSwiper
      data={tagPages(data, ({ textKey }) => localize(textKey))}
      renderItem={({ item: tags }) => (
        <View style={styles.page}>
          {renderRow(tags.slice(0, Math.ceil(tags.length / 2)))}
          {renderRow(tags.slice(Math.ceil(tags.length / 2)))}
        </View>
      )}
    />
  );
}

const styles = StyleSheet.create({
  page: { minHeight: scaleHeight(116), gap: scaleWidth(12), paddingVertical: scaleWidth(12) },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: scaleWidth(8),
    paddingHorizontal: scaleWidth(8),
  },
  tag: { flexShrink: 1 },
});
