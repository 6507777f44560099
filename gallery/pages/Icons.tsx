import * as lumetra from '@orlenta/lumetra';
import type { LumetraIcon } from '@orlenta/lumetra';
import { ScrollView, StyleSheet, Text, View } from 'react-native';

const icons = (Object.entries(lumetra) as [string, LumetraIcon][])
  .filter(([name]) => /^Ic[A-Z]/.test(name) && !name.endsWith('Logo'))
  .sort(([a], [b]) => a.localeCompare(b));
const withNames = new URLSearchParams(window.location.search).has('names');

/** Every icon, small, medium, as it comes, and massive. `?names=1` writes the names below. */
export default function Icons() {
  return (
    <ScrollView contentContainerStyle={styles.sheet}>
      <View style={styles.logos}>
        <lumetra.IcVeloraLogo />
        <lumetra.IcLetterVLogo color="#242E42" />
      </View>
      {icons.map(([name, Icon]) => (
        <View key={name} testID={name} style={styles.icon}>
          <View style={styles.row}>
            <Icon size="small" />
            <Icon size="medium" />
            <Icon />
            <Icon size="massive" />
          </View>
          {withNames && <Text style={styles.name}>{name.slice(2)}</Text>}
        </View>
      ))}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  sheet: { flexDirection: 'row', flexWrap: 'wrap', padding: 8, backgroundColor: '#E9E9FA' },
  logos: { flexDirection: 'row', width: '100%', alignItems: 'center', gap: 16 },
  icon: { width: 118, alignItems: 'center', paddingVertical: 6 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 3 },
  name: { fontSize: 9 },
});
