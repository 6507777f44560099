import { StyleSheet, View } from 'react-native';

import { LumetraText } from '../../../primitives';
import { useLumetraTheme } from '../../../provider';
import { scaleHeight, scaleWidth } from '../../../scaling';

export interface VersionChange {
  title: string;
  description: string;
  emoji?: string;
}

function VersionDetailListItem({ title, description, emoji }: VersionChange) {
  const { themeValueProvider } = useLumetraTheme();
  return (
    <View>
      <View style={styles.titleRow}>
        {!!emoji && (
          <LumetraText variant="headline1" alignSelf="center">
            {emoji}
          </LumetraText>
        )}
        <LumetraText
          variant="body1Regular"
          color={themeValueProvider.getColor('versionDetailModalListItemTitleColor')}
          alignSelf="center"
          flexShrink={1}
          margin={{ left: scaleWidth(8) }}
        >
          {title}
        </LumetraText>
      </View>
      <LumetraText
        variant="footnote1Regular"
        color={themeValueProvider.getColor('versionDetailModalListItemDescriptionColor')}
      >
        {description}
      </LumetraText>
    </View>
  );
}

export function VersionDetailList({ changes }: { changes: readonly VersionChange[] }) {
  return (
    <View style={styles.list}>
      {changes.map((change, index) => (
        <VersionDetailListItem key={index} {...change} />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  list: { marginTop: scaleWidth(16), gap: scaleHeight(16) },
  titleRow: { flexDirection: 'row' },
});
