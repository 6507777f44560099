import { LumetraModalHeader, useLocalization } from '@orlenta/lumetra';
import { Platform, StyleSheet, View } from 'react-native';

import { useQelNavigation, useQelRoute } from '#/hooks';
import { dateParam } from '#/navigation/linkParams';

import { JournalTab } from './journal/JournalTab';

/** The journal as a sheet, opened on the day that a link names. */
export default function JournalTodayScreen() {
  const navigation = useQelNavigation();
  const { params } = useQelRoute<'JOURNAL_TODAY_SCREEN'>();
  const { localize } = useLocalization();
  const date = dateParam(params?.selectedDate);
  return (
    <View style={styles.screen}>
      <LumetraModalHeader
        title={localize('journalScreen_title_text')}
        // A browser has no gesture that closes a sheet.
        onClosePress={Platform.OS === 'web' ? () => navigation.goBack() : undefined}
      />
      <JournalTab key={date?.getTime()} date={date} rnavigation={navigation} />
    </View>
  );
}

const styles = StyleSheet.create({ screen: { flex: 1 } });
