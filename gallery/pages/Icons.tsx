import * as lumetra from '@orlenta/lumetra';
import type { LumetraIcon } from '@orlenta/lumetra';
import { ScrollView, StyleSheet, Text, View } from 'react-native';

const icons = Object.entries(lumetra).filter(([name]) => /^Ic[A-Z]/.test(name)) as [string, LumetraIcon][];
const withNames = new URLSearchParams(window.location.search).has('names');

/** Every icon, small, medium and massive. `?names=1` writes the names below. */
export default function Icons() {
  return (
    <ScrollView contentContainerStyle={styles.sheet}>
      {icons.map(([name, Icon]) => (
        <View key={name} testID={name} style={styles.icon}>
          <View style={styles.row}>
            <Icon size="small" />
            <Icon size="medium" />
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
  icon: { width: 118, alignItems: 'center', paddingVertical: 6 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  name: { fontSize: 9 },
});
