export * from './LumetraPubSub';
export * from './LumetraPubSubData';
export * from './LumetraPubSubToken';
export * from './messageOf';
export * from './messages';
export * from './useTopic';
