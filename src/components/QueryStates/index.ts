export * from './EmptyView';
export * from './QueryView';
export * from './RetryLink';
export * from './RetryView';
export * from './Skeleton';
