import {
  LumetraContainer,
  LumetraSelectionListItem,
  scaleHeight,
  scaleWidth,
  useLocalization,
} from '@orlenta/lumetra';
import { StyleSheet } from 'react-native';

import { Events } from '#/constants/events';
import { logEvent } from '#/services/events/logEvent';
import { useService } from '#/services/serviceLocator';
import { useMotivationStore } from '#/stores';

export default function MotivationPreferencesScreen() {
  const { localize } = useLocalization();
  const motivation = useService('IMotivationService');
  const isBannerActive = useMotivationStore((state) => state.isBannerActive);

  const toggle = () => {
    motivation.setisBannerActive(!isBannerActive);
    logEvent(Events.MOTIVATION_BANNER_TOGGLE_CHANGE, { toggleStatus: !isBannerActive });
  };

  return (
    <LumetraContainer style={styles.screen}>
      <LumetraSelectionListItem
        type="toggle"
        label={localize('settingsScreen_appSection_motivations_text')}
        footnote={localize('dailyMotivationSheet_Toggle_description_text')}
        isSelected={isBannerActive}
        onPress={toggle}
      />
    </LumetraContainer>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, paddingHorizontal: scaleWidth(24), paddingVertical: scaleHeight(16) },
});
