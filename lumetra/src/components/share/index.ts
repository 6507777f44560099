export { LumetraShare, type LumetraShareProps } from './LumetraShare';
export { DefaultSharerBase, type Sharer } from './sharers';
export { SocialShareMethod as LumetraShareMethod } from './SocialShareMethod';
export { useMissingApps } from './useMissingApps';
