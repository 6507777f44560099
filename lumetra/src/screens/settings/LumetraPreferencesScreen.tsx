import { ScrollView, StyleSheet, View } from 'react-native';

import { LumetraContainer } from '../../components/container';
import { LumetraDivider } from '../../components/divider';
import { LumetraListItem } from '../../components/listItem';
import { LumetraStatusBar } from '../../components/statusBar';
import { IcArrowRight } from '../../icons';
import { scaleHeight, scaleWidth } from '../../scaling';
import { LumetraSectionTitle } from '../parts/texts';
import { HealthKitConnection } from './healthRows';
import { VersionBox, type VersionBoxProps } from './VersionBox';

export interface IPreferencesListItem {
  key: string;
  label?: string;
  rightLabel?: string;
  onPress?: () => void;
  isHidden?: boolean;
}

export interface IPreferencesListSection {
  /** Shown even when all rows are hidden. */
  title: string;
  data: readonly IPreferencesListItem[];
}

export interface ILumetraPreferencesScreenProps extends VersionBoxProps {
  sectionData: readonly IPreferencesListSection[];
  /** True by default. It needs "IHealthKitService". */
  displayHealthkitConnectionItem?: boolean;
}

/** Sections of rows, between the health-store connection and the version. */
export function LumetraPreferencesScreen({
  sectionData,
  displayHealthkitConnectionItem = true,
  ...versionBox
}: ILumetraPreferencesScreenProps) {
  return (
    <LumetraContainer style={styles.screen}>
      <LumetraStatusBar />
      <ScrollView contentContainerStyle={styles.content}>
        {displayHealthkitConnectionItem && (
          <>
            <HealthKitConnection />
            <LumetraDivider margin={{ top: scaleHeight(12), left: SIDE, right: SIDE }} />
          </>
        )}
        {sectionData.map(({ title, data }, index) => (
          <View key={index} style={styles.section}>
            <LumetraSectionTitle margin={{ top: scaleHeight(24), bottom: scaleHeight(4) }}>
              {title}
            </LumetraSectionTitle>
            {data
              .filter(({ isHidden }) => !isHidden)
              .map(({ key, label, rightLabel, onPress }) => (
                <LumetraListItem
                  key={key}
                  label={label}
                  rightLabel={rightLabel}
                  RightIcon={IcArrowRight}
                  onPress={onPress}
                />
              ))}
            {index < sectionData.length - 1 && (
              <LumetraDivider margin={{ top: scaleHeight(12), bottom: scaleHeight(12) }} />
            )}
          </View>
        ))}
        <VersionBox {...versionBox} />
      </ScrollView>
    </LumetraContainer>
  );
}

const SIDE = scaleWidth(24);

const styles = StyleSheet.create({
  screen: { flex: 1 },
  // The padding leaves room for the version box.
  content: { flexGrow: 1, paddingBottom: scaleWidth(112) },
  section: { paddingHorizontal: SIDE },
});
