import { ScrollView, type ScrollViewProps } from 'react-native';

/** The scroll container of the onboarding pages: no bounce and no scroll bar. */
export const OnboardingScrollView = (props: ScrollViewProps) => (
  <ScrollView bounces={false} showsVerticalScrollIndicator={false} {...props} />
);
