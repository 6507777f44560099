export * from './EmptyView';
export * from './RetryView';
export * from './Skeleton';
