export { LumetraKeychainService } from './LumetraKeychainService';
