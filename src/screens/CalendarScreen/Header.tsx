import {
  IcList,
  LumetraChip,
  LumetraText,
  scaleHeight,
  scaleWidth,
  useLocalization,
  useToastsBelowHeader,
} from '@orlenta/lumetra';
import { StyleSheet, View } from 'react-native';

import { type TabEntry, TabSelection } from '#/components/TabSelection';
import { CALENDAR_TAB_KEY } from '#/constants/calendarTabKey';
import { useTypedLumetraTheme } from '#/hooks';

const CHIP_PADDING = {
  paddingVertical: scaleWidth(8),
  paddingLeft: scaleWidth(8),
  paddingRight: scaleWidth(12),
};

/** With the gap above them. */
const TABS_HEIGHT = scaleWidth(52);

interface HeaderProps {
  calendarTabData: readonly TabEntry<CALENDAR_TAB_KEY>[];
  selectedTabKey: CALENDAR_TAB_KEY;
  onTabPress: (key: CALENDAR_TAB_KEY) => void;
  onListPress: () => void;
}

export function Header({ calendarTabData, selectedTabKey, onTabPress, onListPress }: HeaderProps) {
  const { themeValueProvider } = useTypedLumetraTheme();
  const { localize } = useLocalization();
  const isJournal = selectedTabKey === CALENDAR_TAB_KEY.JOURNAL;
  useToastsBelowHeader('screen', TABS_HEIGHT);
  return (
    <View style={styles.header}>
      <View style={styles.titleRow}>
        <View accessible role="heading">
          <LumetraText variant="headline1" allowFontScaling={isJournal}>
            {localize(isJournal ? 'journalScreen_title_text' : 'calendarScreen_title_text')}
          </LumetraText>
        </View>
        <View>
          <LumetraChip
            Icon={IcList}
            text={localize('calendarScreen_list_text')}
            textVariant="ctaRegular"
            textAlignSelf="center"
            inactiveBackgroundColor={themeValueProvider.getColor('globalUiCoolGray100')}
            paddingStyle={CHIP_PADDING}
            activeOpacity={0.7}
            onPress={onListPress}
          />
        </View>
      </View>
      <TabSelection
        name={localize('calendarScreen_title_text')}
        data={calendarTabData}
        selectedKey={selectedTabKey}
        onChange={onTabPress}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  header: { paddingHorizontal: scaleWidth(24), paddingBottom: scaleHeight(8) },
  titleRow: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    marginTop: scaleHeight(8),
    marginBottom: scaleHeight(12),
  },
});
