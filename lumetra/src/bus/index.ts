export * from './LumetraPubSub';
export * from './LumetraPubSubData';
export * from './LumetraPubSubToken';
export * from './messages';
