import { LumetraPortalHost, useLocalization } from '@orlenta/lumetra';
import { createBottomTabNavigator } from '@react-navigation/bottom-tabs';
import { createStackNavigator } from '@react-navigation/stack';

import { RateUsModal } from '#/components/RateUsModal';
import { IS_IOS, PortalHostNames, Screens } from '#/constants/AppConstantsIndex';
import * as Registry from '#/screens/registry';

import { screenLayout } from './stacks/screenLayout';
import { QelTabBar } from './tabBar';

const Tab = createBottomTabNavigator();
const DiscoverStack = createStackNavigator();

const DiscoverOnIos = () => (
  <DiscoverStack.Navigator screenOptions={{ headerShown: false }}>
    <DiscoverStack.Screen name={Screens.DISCOVER} component={Registry.DiscoverScreen} />
  </DiscoverStack.Navigator>
);

/** The four main tabs. */
export function InternalTab() {
  const { localize } = useLocalization();
  return (
    <LumetraPortalHost name={PortalHostNames.InternalTab}>
      <Tab.Navigator
        screenLayout={screenLayout}
        initialRouteName={Screens.TODAY}
        screenOptions={{ headerShown: false }}
        tabBar={(props) => <QelTabBar {...props} />}
      >
        <Tab.Screen
          name={Screens.TODAY}
          component={Registry.TodayScreen}
          options={{ tabBarLabel: localize('tabBar_today_text_UC') }}
        />
        <Tab.Screen
          name={Screens.CALENDAR}
          component={Registry.CalendarScreen}
          options={{ tabBarLabel: localize('tabBar_calendar_text_UC') }}
        />
        <Tab.Screen
          name={Screens.DISCOVER_SHARED_ELEMENTS_SCREEN}
          component={IS_IOS ? DiscoverOnIos : Registry.DiscoverScreen}
          options={{ tabBarLabel: localize('tabBar_discover_text_UC') }}
        />
        <Tab.Screen
          name={Screens.PROFILE}
          component={Registry.ProfileScreen}
          options={{ tabBarLabel: localize('tabBar_profile_text_UC') }}
        />
      </Tab.Navigator>
      <RateUsModal />
    </LumetraPortalHost>
  );
}
