import { scaleWidth } from '@orlenta/lumetra';
import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

import type { QueryResult } from '#/hooks';

import { RetryLink } from './RetryLink';
import { RetryView } from './RetryView';

interface QueryViewProps<Data> {
  query: QueryResult<Data>;
  skeleton: ReactNode;
  /** One of several parts of a screen: after a failure it has a button, and leaves the message to another part. */
  isMinor?: boolean;
  retryStyle?: StyleProp<ViewStyle>;
  /** Called only with data that is known. An empty list then means that there is nothing: show an `EmptyView`. */
  children: (data: Data) => ReactNode;
}

/**
 * Shows the data of a query; before it the skeleton, and after a failure a way to retry.
 *
 * @example
 * <QueryView query={habits} skeleton={<SkeletonAnimation animation={HABIT_LIST_SKELETON} />}>
 *   {(list) => <HabitList habits={list} />}
 * </QueryView>
 */
export function QueryView<Data>({ query, skeleton, isMinor, retryStyle, children }: QueryViewProps<Data>) {
  if (query.status === 'loading') return skeleton;
  if (query.status === 'loaded') return children(query.data);
  if (!isMinor) return <RetryView text={query.errorMessage} onRetry={query.retry} style={retryStyle} />;
  return (
    <View style={[styles.minor, retryStyle]}>
      <RetryLink onRetry={query.retry} />
    </View>
  );
}

const styles = StyleSheet.create({
  minor: { minHeight: scaleWidth(70), alignItems: 'center', justifyContent: 'center' },
});
