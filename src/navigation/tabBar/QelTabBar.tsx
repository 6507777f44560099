import {
  IcCalendar2,
  IcCycle,
  IcExplore,
  IcProfile2,
  LumetraContainer,
  LumetraDivider,
  type LumetraIcon,
  LumetraPubSub,
  scaleHeight,
  scaleWidth,
  useLocalization,
} from '@orlenta/lumetra';
import type { BottomTabBarProps } from '@react-navigation/bottom-tabs';
import { Fragment, type Ref } from 'react';
import { Platform, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { useHighlightElement, WalkthroughTutorialStepId } from '#/components/WalkthroughTutorial';
import { Screens } from '#/constants/AppConstantsIndex';
import { type EventName, Events } from '#/constants/events';
import { TabButtonPressedInTabPubSubData } from '#/messages';
import { logEvent } from '#/services/events/logEvent';

import { InternalTabSwitchedPubSubData } from './InternalTabSwitchedPubSubData';
import { QelTabBarAddButton } from './QelTabBarAddButton';
import { QelTabBarButton } from './QelTabBarButton';

/** The number of tabs before the gap for the add button. */
const TABS_BEFORE_GAP = 2;

const ICONS: Record<string, LumetraIcon> = {
  [Screens.TODAY]: IcCycle,
  [Screens.CALENDAR]: IcCalendar2,
  [Screens.DISCOVER_SHARED_ELEMENTS_SCREEN]: IcExplore,
  [Screens.PROFILE]: IcProfile2,
};

const SELECTION_EVENTS: Record<string, EventName> = {
  [Screens.CALENDAR]: Events.CALENDAR_TAB_CLICKED,
  [Screens.DISCOVER_SHARED_ELEMENTS_SCREEN]: Events.DISCOVER_TAB_CLICKED,
};

const HIGHLIGHT_SIZE = { width: scaleWidth(88), height: scaleHeight(62) };

/** The tour's cut-out is a little larger than the tab. */
function useTabHighlight(stepId: WalkthroughTutorialStepId) {
  return useHighlightElement({
    stepId,
    highlightOptions: { mode: 'rectangle', borderRadius: scaleWidth(16) },
    calculateLayout: ({ x, y, width }) => ({
      x: x + (width - HIGHLIGHT_SIZE.width) / 2,
      y,
      ...HIGHLIGHT_SIZE,
    }),
  }).viewRef;
}

export function QelTabBar({ state, descriptors, navigation }: BottomTabBarProps) {
  const { localize } = useLocalization();
  const { bottom } = useSafeAreaInsets();
  const highlights: Record<string, Ref<View>> = {
    [Screens.CALENDAR]: useTabHighlight(WalkthroughTutorialStepId.CLICK_CALENDAR),
    [Screens.DISCOVER_SHARED_ELEMENTS_SCREEN]: useTabHighlight(WalkthroughTutorialStepId.CLICK_DISCOVER),
  };

  const select = (route: (typeof state.routes)[number], isFocused: boolean) => {
    const press = navigation.emit({ type: 'tabPress', target: route.key, canPreventDefault: true });
    if (isFocused || press.defaultPrevented) {
      LumetraPubSub.publish(new TabButtonPressedInTabPubSubData());
      return;
    }
    LumetraPubSub.publish(new InternalTabSwitchedPubSubData(route.name));
    navigation.navigate(route.name);
    const event = SELECTION_EVENTS[route.name];
    if (event) logEvent(event);
  };

  return (
    <View>
      <LumetraDivider />
      <LumetraContainer style={[styles.bar, { paddingBottom: bottom || scaleHeight(8) }]}>
        <View
          accessibilityRole={Platform.OS === 'ios' ? 'tabbar' : 'tablist'}
          collapsable={false}
          style={styles.tabs}
        >
          {state.routes.map((route, index) => {
            const label = descriptors[route.key]?.options.tabBarLabel;
            const isFocused = index === state.index;
            return (
              <Fragment key={route.key}>
                {index === TABS_BEFORE_GAP && <View style={styles.gap} />}
                <QelTabBarButton
                  ref={highlights[route.name]}
                  Icon={ICONS[route.name] ?? IcCycle}
                  label={typeof label === 'string' ? label : ''}
                  isFocused={isFocused}
                  onPress={() => select(route, isFocused)}
                  onLongPress={() => navigation.emit({ type: 'tabLongPress', target: route.key })}
                />
              </Fragment>
            );
          })}
        </View>
        <QelTabBarAddButton
          label={localize('todayScreen_addHabitCard_title_text')}
          onPress={() => navigation.navigate(Screens.LOGGING_MAIN_SCREEN)}
          style={styles.addButton}
        />
      </LumetraContainer>
    </View>
  );
}

const styles = StyleSheet.create({
  bar: { flexDirection: 'row', justifyContent: 'center' },
  tabs: { flex: 1, flexDirection: 'row', justifyContent: 'center', paddingHorizontal: scaleWidth(4) },
  gap: { width: scaleWidth(78) },
  addButton: { position: 'absolute' },
});
